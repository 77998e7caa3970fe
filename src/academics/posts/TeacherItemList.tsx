import { askPage, staffQuery, useViewCounts } from '@/core/pages';
import { teacherChoices } from '@/core/roleChoices';
import type { Request } from '@/core/server';
import { type ChoiceFilter, NO_FILTER } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose, type Whose } from '@/core/whose';
import { FilteredList } from '@/ui/FilteredList';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { type AcademicItemRecord, withFolder } from './items';
import { teacherPage } from './teacherPage';

interface Props {
  /** The module's path, under which the counts are too. */
  path: string;
  /** Where a page of a teacher's own items is asked for in the usual way, or a question of its own. */
  teacherPath: string | ((whose: Whose, pages: number, by: ChoiceFilter) => Request);
  /** What a card says. */
  lines: (row: AcademicItemRecord) => CardLine[];
  open: (row: AcademicItemRecord) => void;
  onRefusal?: () => void;
  threshold?: number;
}

/** The items that a teacher has posted, and who has seen them. */
export function TeacherItemList({ path, teacherPath, lines, open, onRefusal, threshold }: Props) {
  const whose = useWhose();
  const viewersOf = useViewCounts(`${path}/notificationCount`, 'Employee', staffQuery(whose));
  const list = usePagedList(
    (pages, by) =>
      askPage(
        typeof teacherPath === 'string'
          ? { path: teacherPath, form: { employee_id: whose.employee_id, ...teacherPage(pages, by) } }
          : teacherPath(whose, pages, by),
        { read: withFolder, onRefusal },
      ),
    NO_FILTER,
    { delay: 1000 },
  );
  return (
    <FilteredList
      list={list}
      choices={teacherChoices}
      threshold={threshold}
      renderItem={(row) => (
        <TimelineCard date={row.created_at} lines={lines(row)} viewers={viewersOf(row)} onPress={() => open(row)} />
      )}
    />
  );
}
