/*
 * Puts two tabs before a teacher: a form to remark on a student, and the paged remarks of the
 * department. The form finds its student through the lists of stream, class, section and student,
 * while the second tab builds its own request. Both draw on one reading of the user's place, which
 * is split so that the department goes to the second tab alone.
 */
import { Remarks } from '@/attendance/remarks/RemarkStudentTabsScreen';
import { RemarkForm } from '@/attendance/remarks/RemarkUploadScreen';
import type { ChoiceLists } from '@/core/choices';
import { rowsAlone } from '@/core/pages';
import { type PickList, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import { useWhose } from '@/core/whose';
import { Tabs } from '@/ui/Tabs';
import { ownChoices } from '../academics/choices';
import { EndpointPathTable as paths } from '../endpoints';
import { t } from '../texts';

/**
 * On a key that both have, tells.slow wins, because it is spread last.
 */
const slow = { ...tells.all, ...tells.slow };
/**
 * Copies the choice and its from before setting tell, so the shared ownChoices keep their own tell
 * for other screens.
 */
const told = <Choice extends { from: PickList }>(choice: Choice) => ({
  ...choice,
  from: { ...choice.from, tell: slow },
});

/** The way to a student whom a teacher teaches. */
const lists: ChoiceLists = {
  stream: ownChoices.stream,
  class: told(ownChoices.class),
  section: told(ownChoices.section),
  student: {
    path: paths.TeacherGetAllStudent_api,
    form: ['class_id', 'section_id'],
    accepts: withRows,
    tell: slow,
  },
};

/** A teacher remarks on students, and reads what has been remarked in the own department. */
export function RemarkStudentTabsScreenV1() {
  // Takes stream_id out of the place under the name the server uses for it. What is left in place,
  // without a stream, goes to the form.
  const { stream_id: department_id, ...place } = useWhose();
  const { institute_id, academic_year_id, user_id } = place;
  return (
    <Tabs
      tabs={[
        {
          title: t('UPLOAD_REMARK_TEXT'),
          render: () => <RemarkForm lists={lists} place={place} />,
        },
        {
          title: t('REMARK_VIEW_TEXT'),
          render: () => (
            <Remarks
              named
              ask={(pages) => ({
                base: 'TALVORE_API_LOCAL',
                path: 'api/studentremark/mob/getStudentRemarkWithinInstitute',
                form: { institute_id, academic_year_id, users_id: user_id, department_id, pages, pageSize: 10 },
                ...rowsAlone,
              })}
            />
          ),
        },
      ]}
    />
  );
}
