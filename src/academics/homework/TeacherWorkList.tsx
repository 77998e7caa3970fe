/*
 * Binds the shared `TeacherItemList` to homework or classwork by spreading the whole `Work` into
 * its props, so a field added to `Work` is handed on too.
 */
import { useScene } from '@/core/scenes';
import { openItem } from '../posts/items';
import { TeacherItemList } from '../posts/TeacherItemList';
import type { Work } from '../posts/work';
import { CLASSWORK, HOMEWORK, workDetails } from './works';

/** The homework or classwork that a teacher has posted. */
function TeacherWorkList({ work, title }: { work: Work; title: string }) {
  // Only dated work, which is homework, passes `back` for a refusal; classwork passes nothing
  // there and sets its own threshold of 1.
  const { back } = useScene();
  return (
    <TeacherItemList
      {...work}
      onRefusal={work.dated ? back : undefined}
      threshold={work.dated ? undefined : 1}
      open={(row) => openItem(title, row, { ...workDetails(work, row), stream: row.StreamRef?.department_name })}
    />
  );
}

export const HomeworkTeacherListScreen = (props: { title: string }) => <TeacherWorkList work={HOMEWORK} {...props} />;
export const ClassworkTeacherListScreen = (props: { title: string }) => <TeacherWorkList work={CLASSWORK} {...props} />;
