import { NO_FILTER, teacherChoices } from '@/core/choices';
import { askPage, staffQuery, useViewCounts } from '@/core/pages';
import { scenes, useScene } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { FilteredList } from '@/ui/FilteredList';
import { TimelineCard } from '@/ui/TimelineCard';
import { type AcademicItemRecord, filesIn, itemDetails, semesterOf } from '../items/items';
import { teacherPage } from '../items/teacherPage';
import { CLASSWORK, HOMEWORK, type Work } from './works';

/** The items that a teacher has posted, and who has seen them. */
function TeacherWorkList({ work, title }: { work: Work; title: string }) {
  const whose = useWhose();
  const { back } = useScene();
  const viewersOf = useViewCounts(`${work.path}/notificationCount`, 'Employee', staffQuery(whose));
  const list = usePagedList(
    (pages, by) =>
      askPage<AcademicItemRecord>(
        { path: work.teacherPage, form: { employee_id: whose.employee_id, ...teacherPage(pages, by) } },
        { onRefusal: work.dated ? back : undefined },
      ),
    NO_FILTER,
    { delay: 1000 },
  );
  const open = (row: AcademicItemRecord) =>
    scenes.open('academyDetails', {
      ...itemDetails(row),
      header: title,
      stream: row.StreamRef?.department_name,
      Semester: semesterOf(row),
      Date: work.dated ? row.submission_date : undefined,
      Attachments: filesIn(work.folder, row),
    });
  return (
    <FilteredList
      list={list}
      choices={teacherChoices}
      threshold={work.dated ? undefined : 1}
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

export const HomeworkTeacherListScreen = (props: { title: string }) => <TeacherWorkList work={HOMEWORK} {...props} />;
export const ClassworkTeacherListScreen = (props: { title: string }) => <TeacherWorkList work={CLASSWORK} {...props} />;
