/*
 * Reads remarks on students page by page and draws each as a card on a timeline. The screen puts
 * one tab behind a permission; inside it, `RemarkListScreen` builds the question about the child,
 * and `Remarks` asks it and draws the answers. `Remarks` knows nothing of whose remarks they are,
 * so other screens can use it with their own `ask`.
 */
import { fullName } from '@/core/login';
import { askPage, pagination, studentQuery } from '@/core/pages';
import type { Request } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { PagedRows } from '@/ui/PagedRows';
import { Tabs } from '@/ui/Tabs';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';

/**
 * The references may be missing, so they are read with `?.`; the card then gets undefined for that
 * line.
 */
interface StudentRemarkRecord {
  created_at: string;
  behaviour: string;
  remark: string;
  StreamRef?: { department_name: string };
  ClassRef?: { class_name: string };
  SectionRef?: { section_name: string };
  StudentRef?: { first_name: string; last_name: string };
}

/** Where a parent reads what teachers have remarked on the child. */
export default function RemarkStudentTabsScreen() {
  const permissions = usePermissions('STUDENT_REMARK');
  return (
    <Tabs
      tabs={[
        {
          title: t('REMARK_VIEW_TEXT'),
          permission: permissions.of('STUDENT_REMARK_Show'),
          render: () => <RemarkListScreen />,
        },
      ]}
    />
  );
}

/**
 * A component of its own, so the hooks that ask for remarks run only when the tab is rendered.
 */
function RemarkListScreen() {
  const query = studentQuery(useWhose());
  const path = 'api/studentremark/getStudentRemarkWithinInstitute';
  return <Remarks ask={(pages) => ({ path, json: { query, pagination: pagination(pages), search: '' } })} />;
}

interface RemarksProps {
  /** The question for one page of them. */
  ask: (pages: number) => Request;
  /** They are on several students, so each says first on whom. */
  named?: boolean;
}

/**
 * `ask` only describes the request; sending it and reading the rows is left to `askPage`. Its rows
 * must have the shape of `StudentRemarkRecord`.
 */
export function Remarks({ ask, named }: RemarksProps) {
  const list = usePagedList((pages) => askPage<StudentRemarkRecord>(ask(pages)), undefined);
  return (
    <PagedRows
      list={list}
      renderItem={({ created_at, StreamRef, ClassRef, SectionRef, StudentRef, behaviour, remark }) => {
        // The type is needed: without it the array would be inferred as `string[]`, which doesn't
        // fit as a line of the card.
        const student: CardLine = [
          'ATTENDANCE_STUDENTNAME_TEXT',
          fullName(StudentRef?.first_name, StudentRef?.last_name),
        ];
        // The student's line appears exactly once: before the behaviour if `named` is set,
        // otherwise at the very end.
        return (
          <TimelineCard
            date={created_at}
            lines={[
              ['FILTER_STREAM_TEXT', StreamRef?.department_name],
              ['FILTER_CLASS_TEXT', ClassRef?.class_name],
              ['FILTER_SECTION_TEXT', SectionRef?.section_name],
              ...(named ? [student] : []),
              ['BEHAVOUR_TEXT', behaviour],
              ['DESCRIPTIOIN_DATE_TEXT', remark, 'whole'],
              ...(named ? [] : [student]),
            ]}
          />
        );
      }}
    />
  );
}
