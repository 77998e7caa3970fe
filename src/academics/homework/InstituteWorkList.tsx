/*
 * Shows the homework or classwork of a whole institute as filtered timeline cards, with one
 * component behind the principal's and the administrator's screens. The `Work` passed in settles
 * the endpoint, the card lines and the header, while the role from `useWhose` settles the filter
 * choices and the scope of the view counts. Pressing a card opens the item with its details.
 */
import { staffQuery, useViewCounts } from '@/core/pages';
import { adminChoices, principalChoices } from '@/core/roleChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FilteredList } from '@/ui/FilteredList';
import { TimelineCard } from '@/ui/TimelineCard';
import { listedFiles, openItem, withFolder } from '../posts/items';
import { useInstitutePosts } from '../posts/useInstitutePosts';
import type { Work } from '../posts/work';
import { CLASSWORK, HOMEWORK, workDetails } from './works';

/** The items of all teachers, as a principal reads them, or an administrator, who starts from a teacher. */
function InstituteWorkList({ work, title }: { work: Work; title: string }) {
  const whose = useWhose();
  // Every role other than this one gets the administrator's choices and counts.
  const principal = whose.role === 'SCH_PRINCIPAL';
  // `employee_id` is blanked so that the counts aren't tied to the reader's own employee id;
  // departments narrow them for a principal only.
  const viewersOf = useViewCounts(
    `${work.path}/notificationCount`,
    principal ? 'Principal' : 'Admin',
    staffQuery({ ...whose, employee_id: undefined, departments: principal ? whose.departments : undefined }),
  );
  const list = useInstitutePosts(work.path, { read: withFolder, delay: 1000 });
  // Homework opens under its translated header, classwork under the title the screen was given.
  const header = work.dated ? t(work.header) : title;
  return (
    <FilteredList
      list={list}
      choices={principal ? principalChoices : adminChoices}
      threshold={work.dated ? undefined : 0.5}
      renderItem={(row) => (
        <TimelineCard
          date={row.created_at}
          lines={work.lines(row)}
          viewers={viewersOf(row)}
          onPress={() => openItem(header, row, workDetails(work, row, listedFiles(row)))}
        />
      )}
    />
  );
}

const HomeworkList = (props: { title: string }) => <InstituteWorkList work={HOMEWORK} {...props} />;
const ClassworkList = (props: { title: string }) => <InstituteWorkList work={CLASSWORK} {...props} />;

/**
 * Both roles' names point to the same component, so a change made for one role reaches the other
 * unless it tests the role.
 */
export {
  ClassworkList as ClassworkAdminListScreen,
  ClassworkList as ClassworkPrincipalListScreen,
  HomeworkList as HomeworkAdminListScreen,
  HomeworkList as HomeworkPrincipalListScreen,
};
