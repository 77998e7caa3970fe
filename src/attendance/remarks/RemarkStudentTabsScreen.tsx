import { useEffect } from 'react';
import type { TileScenes } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { fullName } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { cardRows, dateBubble } from '@/ui/cardRows';
import { PagedRows } from '@/ui/PagedRows';
import { Tabs } from '@/ui/Tabs';
import { TimelineCard } from '@/ui/TimelineCard';
import { useTitleBar } from '@/ui/TitleBar';

/** The child whose remarks a parent reads. */
type RemarkBag = TileScenes['studentRemark'];

interface StudentRemarkRecord {
  created_at: string;
  behaviour: string;
  remark: string;
  StreamRef?: { department_name: string };
  ClassRef?: { class_name: string };
  SectionRef?: { section_name: string };
  StudentRef?: { first_name: string; last_name: string };
}

export default function RemarkStudentTabsScreen(props: RemarkBag) {
  const { title, Institute_ID, USER_ROLES_ID } = props;
  useTitleBar({ title });
  const permissions = usePermissions({ keyword: 'STUDENT_REMARK', Institute_ID, USER_ROLES_ID });
  return (
    <Tabs
      tabs={[
        {
          title: t('REMARK_VIEW_TEXT'),
          permission: permissions.of('STUDENT_REMARK_Show'),
          render: () => <RemarkListScreen {...props} />,
        },
      ]}
    />
  );
}

export function RemarkListScreen(props: RemarkBag) {
  const query = {
    academic_year: props.academic_year_id,
    class_id: props.classid,
    institute_id: props.Institute_ID,
    section_id: props.sectionId,
    student_id: props.studentId,
    users_id: props.userID,
  };
  const list = usePagedList(
    (pages) =>
      askPage<StudentRemarkRecord & { id?: Id }>({
        path: 'api/studentremark/getStudentRemarkWithinInstitute',
        json: { query, pagination: pagination(pages), search: '' },
      }),
    undefined,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the list opens once
  useEffect(() => void list.start(), []);
  return (
    <PagedRows
      list={list}
      renderItem={({ created_at, StreamRef, ClassRef, SectionRef, StudentRef, behaviour, remark }) => (
        <TimelineCard
          {...dateBubble(created_at)}
          {...cardRows(
            ['FILTER_STREAM_TEXT', StreamRef?.department_name],
            ['FILTER_CLASS_TEXT', ClassRef?.class_name],
            ['FILTER_SECTION_TEXT', SectionRef?.section_name],
            ['ATTENDANCE_STUDENTNAME_TEXT', fullName(StudentRef?.first_name, StudentRef?.last_name)],
            ['BEHAVOUR_TEXT', behaviour],
            ['DESCRIPTIOIN_DATE_TEXT', remark],
          )}
        />
      )}
    />
  );
}
