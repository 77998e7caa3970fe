import type { ChoiceLists } from '@/core/choices';
import type { RoleCode } from '@/core/login';
import { staffQuery, useViewCounts } from '@/core/pages';
import { adminChoices, principalChoices } from '@/core/roleChoices';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { FilteredList } from '@/ui/FilteredList';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { useAddButton } from '@/ui/useAddButton';
import { type AcademicItemRecord, withFolder } from './items';
import { subjectsOfTeacher } from './subjects';
import { useInstitutePosts } from './useInstitutePosts';

interface Props {
  launch: { title: string; role: RoleCode };
  /** The module's keyword: "_Create" behind it opens the form, "_Show" the list. */
  keyword: string;
  path: string;
  /** Opens the form with which an administrator posts. */
  add: () => void;
  /** Choices of an administrator that are asked in another way than usual. */
  choices?: ChoiceLists;
  /** What a card says. */
  lines: (row: AcademicItemRecord) => CardLine[];
  open: (row: AcademicItemRecord) => void;
}

/** What all teachers have posted, for a principal, and for an administrator, who starts from a teacher. */
export function InstituteItemList({ launch, keyword, path, add, choices, lines, open }: Props) {
  const whose = useWhose();
  const permission = usePermissions(keyword);
  const viewersOf = useViewCounts(
    `${path}/notificationCount`,
    'Principal',
    staffQuery({ ...whose, employee_id: undefined }),
  );
  const list = useInstitutePosts(path, { read: withFolder, delay: 1000 });
  useAddButton(launch, permission.of(`${keyword}_Create`), add, list);
  return (
    <FilteredList
      list={list}
      choices={
        whose.role === 'SCH_ADMIN' ? { ...adminChoices, subject: subjectsOfTeacher, ...choices } : principalChoices
      }
      permission={permission.of(`${keyword}_Show`)}
      renderItem={(row) => (
        <TimelineCard date={row.created_at} lines={lines(row)} viewers={viewersOf(row)} onPress={() => open(row)} />
      )}
    />
  );
}
