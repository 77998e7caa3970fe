import { adminChoices, NO_FILTER, principalChoices } from '@/core/choices';
import { askPage, staffQuery, useViewCounts } from '@/core/pages';
import { scenes } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FilteredList } from '@/ui/FilteredList';
import { TimelineCard } from '@/ui/TimelineCard';
import { instituteBody } from '../posts/instituteBody';
import { type AcademicItemRecord, itemDetails, listedFiles, semesterOf, withFolder } from '../posts/items';
import type { Work } from '../posts/work';
import { CLASSWORK, HOMEWORK } from './works';

/** The items of all teachers, as a principal reads them, or an administrator, who starts from a teacher. */
function InstituteWorkList({ work, title }: { work: Work; title: string }) {
  const whose = useWhose();
  const { department_id, ...institute } = staffQuery({ ...whose, employee_id: undefined });
  const principal = whose.role === 'SCH_PRINCIPAL';
  const viewersOf = useViewCounts(
    `${work.path}/notificationCount`,
    principal ? 'Principal' : 'Admin',
    principal ? { ...institute, department_id } : institute,
  );
  const list = usePagedList(
    (pages, by) => askPage({ path: work.path, json: instituteBody(whose, pages, by) }, { read: withFolder }),
    NO_FILTER,
    { delay: 1000 },
  );
  const open = (row: AcademicItemRecord) =>
    scenes.open('academyDetails', {
      ...itemDetails(row),
      header: work.dated ? t(work.header) : title,
      Semester: semesterOf(row),
      Date: work.dated ? row.submission_date : undefined,
      Attachments: listedFiles(row),
    });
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
          onPress={() => open(row)}
        />
      )}
    />
  );
}

const HomeworkList = (props: { title: string }) => <InstituteWorkList work={HOMEWORK} {...props} />;
const ClassworkList = (props: { title: string }) => <InstituteWorkList work={CLASSWORK} {...props} />;

export {
  ClassworkList as ClassworkAdminListScreen,
  ClassworkList as ClassworkPrincipalListScreen,
  HomeworkList as HomeworkAdminListScreen,
  HomeworkList as HomeworkPrincipalListScreen,
};
