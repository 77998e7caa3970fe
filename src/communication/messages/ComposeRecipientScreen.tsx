import dayjs from 'dayjs';
import { useState } from 'react';
import type { RoleCode } from '@/core/login';
import { useNotificationTemplate } from '@/core/notificationText';
import { scenes } from '@/core/scenes';
import { useWhose } from '@/core/whose';
import { RecipientChooser, type Recipients } from './RecipientChooser';
import { type ComposeRecipientParams, recipientParams } from './recipientParams';
import { parentWays, staffWays, studentWays } from './ways';

/** How the server knows those who write; it has no name for parents. */
const SENDERS: { [Role in RoleCode]?: string } = {
  SCH_TEACHER: 'TEACHER',
  SCH_STUDENT: 'STUDENT',
  SCH_PRINCIPAL: 'ADMIN',
  SCH_ADMIN: 'ADMIN',
};
const WAYS: { [Role in RoleCode]?: typeof staffWays } = { SCH_STUDENT: studentWays, SCH_PARENT: parentWays };

/** Who gets a message: whom one may write to depends on one's role. The message itself is written in the next scene. */
export function ComposeRecipientScreen() {
  const { role, institute_id, user_id, academic_year_id } = useWhose();
  // When the scene was opened, however long somebody takes to choose.
  const [ScheduledDate] = useState(() => dayjs().format('DD-MM-YYYY HH:mm A'));
  const toStudents = useNotificationTemplate('STUDENT_MESSAGE');
  const toStaff = useNotificationTemplate('EMPLOYEE_MESSAGE');
  const ways = WAYS[role!] ?? staffWays;

  const write = (recipients: Recipients) => {
    const students = 'group' in recipients ? recipients.group === 'student' : recipients.kind.students;
    const params: ComposeRecipientParams = {
      message_type: 'instance',
      ScheduledDate,
      instituteID: institute_id,
      FromID: user_id,
      academic_year_id,
      loginType: SENDERS[role!] ?? '',
      NotificatinTemplate: ways !== staffWays ? '' : (students ? toStudents : toStaff).text,
      ...recipientParams(recipients),
    };
    scenes.open('sends', params);
  };
  return <RecipientChooser ways={ways} onChosen={write} />;
}
