/*
 * Shows what is known of the signed-in user as rows on two cards. Most values come with the launch
 * parameters and stand there at once. A student's parents, class and class teacher are asked from
 * the server after the first drawing and kept in state, so their rows fill in when the answer
 * arrives. The lower card switches between parents and address for a student and holds just the
 * address for anybody else.
 */
import { useEffect, useState } from 'react';
import { fullName } from '@/core/login';
import { byStatus, send } from '@/core/server';
import { DetailRow } from '@/shell/profile/DetailRow';
import { AddressText, ProfileCard, ProfileHead, ProfilePage } from '@/shell/profile/parts';
import { ModeChips } from '@/ui/form/ModeChips';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable } from '../endpoints';
import type { OlderRole } from '../login';
import { type OlderTextKey, t } from '../texts';

/**
 * The compiler asks for an entry for each role. These are text keys, not texts: the lookup waits
 * until the screen is drawn.
 */
const ROLES: Record<OlderRole, OlderTextKey> = {
  SCH_TEACHER: 'TEACHER',
  SCH_STUDENT: 'STUDENT_TEXT',
  SCH_PRINCIPAL: 'PRINCIPAL',
};

/** What the school knows of a student beside the login. */
interface Family {
  /**
   * All are optional, because {} stands both for "not answered yet" and for an answer that wasn't
   * accepted.
   */
  father?: string;
  mother?: string;
  className?: string;
  classTeacher?: string;
}

/**
 * A student or teacher that the answer lacks leaves its fields undefined and doesn't throw.
 */
async function fetchData(id: TileLaunchParams['userid']): Promise<Family> {
  const answer = await send({ path: EndpointPathTable.Profile_api, form: { id }, accepts: byStatus });
  if (answer.outcome !== 'accepted') return {};
  const { studentData: student, classTeacherData } = answer.reply.data ?? {};
  const teacher = classTeacherData?.EmployeeRef;
  return {
    father: student?.father_name,
    mother: student?.mother_name,
    className: student?.ClassRef?.class_name,
    classTeacher: teacher && fullName(teacher.first_name, teacher.last_name),
  };
}

/** The signed-in user's own details; a student's with their parents, class and class teacher. */
export function ProfileScreenV1(user: Partial<TileLaunchParams>) {
  // Without a role the user counts as no student: the tab starts at the address, and no chips are
  // there to change it.
  const student = user.role === 'SCH_STUDENT';
  const [family, setFamily] = useState<Family>({});
  const [tab, setTab] = useState<'parents' | 'address'>(student ? 'parents' : 'address');

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked when the screen opens
  useEffect(() => {
    if (student) void fetchData(user.userid).then(setFamily);
  }, []);

  // Null, undefined and '' all show as '-', but a 0 stays '0', since it is made a string before
  // the || looks at it.
  const row = (title: string, value: string | number | null | undefined) => (
    <DetailRow key={title} detailTitle={title} detailname={String(value ?? '') || '-'} />
  );
  return (
    <ProfilePage>
      <ProfileHead user={user} role={user.role && t(ROLES[user.role])} />
      <ProfileCard>
        {row(t('PROFILE_INSTITUTE_NAME'), user.institutename)}
        {row(t('INSTITUTE_PHONE'), user.mobileno)}
        {row(t('ADMISSION_NO'), user.admissionnumber)}
        {student && row(t('LISTITEM_CLASS_TEXT'), family.className)}
        {student && row(t('PROFILE_CLASS_TEACHER'), family.classTeacher)}
        {row(t('EMAIL_ID_TEXT'), user.email)}
      </ProfileCard>
      <ProfileCard>
        {student && (
          <ModeChips
            modes={[
              ['parents', t('PROFILE_TAB_PARENTS')],
              ['address', t('PROFILE_TAB_ADDRESS')],
            ]}
            mode={tab}
            onChange={setTab}
          />
        )}
        {tab === 'parents' ? (
          <>
            {row(t('FATHER'), family.father)}
            {row(t('MOTHER'), family.mother)}
          </>
        ) : (
          <AddressText lines={[user.address || '-']} />
        )}
      </ProfileCard>
    </ProfilePage>
  );
}
