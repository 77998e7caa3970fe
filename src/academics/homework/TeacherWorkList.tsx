import { scenes, useScene } from '@/core/scenes';
import { filesIn, itemDetails, semesterOf } from '../posts/items';
import { TeacherItemList } from '../posts/TeacherItemList';
import type { Work } from '../posts/work';
import { CLASSWORK, HOMEWORK } from './works';

/** The homework or classwork that a teacher has posted. */
function TeacherWorkList({ work, title }: { work: Work; title: string }) {
  const { back } = useScene();
  return (
    <TeacherItemList
      {...work}
      onRefusal={work.dated ? back : undefined}
      threshold={work.dated ? undefined : 1}
      open={(row) =>
        scenes.open('academyDetails', {
          ...itemDetails(row),
          header: title,
          stream: row.StreamRef?.department_name,
          Semester: semesterOf(row),
          Date: work.dated ? row.submission_date : undefined,
          Attachments: filesIn(work.folder, row),
        })
      }
    />
  );
}

export const HomeworkTeacherListScreen = (props: { title: string }) => <TeacherWorkList work={HOMEWORK} {...props} />;
export const ClassworkTeacherListScreen = (props: { title: string }) => <TeacherWorkList work={CLASSWORK} {...props} />;
