/*
 * Lets a teacher record a lesson and look through recorded ones, on two tabs. The form gathers the
 * class choices and two texts, checks them, asks numberAfterLast for a planning number and then
 * saves everything under it; the fields are emptied only once the save has succeeded. The second
 * tab gives StaffItemList the path, the employee to ask for and the helpers that turn a lesson
 * into card lines and details.
 */
import { useState } from 'react';
import { unchosen } from '@/academics/posts/teacherForm';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { firstFailing, save, useBusy } from '@/core/saving';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { MandatoryNote } from '@/ui/form/Field';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { SavedTabs } from '@/ui/UploadViewTabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { numberAfterLast } from '../numbers';
import { t } from '../texts';
import { ownChoices } from './choices';
import { lessonDetails, line } from './items';
import { StaffItemList } from './StaffItemList';

/** A teacher records one lesson of a class and subject. */
export function LessonPlanUploadScreenV1() {
  const whose = useWhose();
  const { academic_year_id, institute_id, employee_id } = whose;
  const choices = useChoices(ownChoices, whose);
  const [lecture_topic, setTopic] = useState('');
  const [lecture_code, setCode] = useState('');
  const [busy, run] = useBusy();

  // The ids in filter go into the request, while missing is set as long as a choice is still open.
  const { missing, filter: ids } = choices;
  const submit = () => {
    // The order decides which message comes first: an open choice, then an empty topic, then an
    // empty code. The empty string in the first pair only fills the place when nothing is missing,
    // and its test is false then.
    const words = firstFailing([
      [!!missing, missing ? unchosen(missing) : ''],
      [!lecture_topic, t('INSERT_LESSON_TITLE')],
      [!lecture_code, t('INSERT_LESSON_CODE')],
    ]);
    if (words) return showOkAlert(words);
    void run(async () => {
      const lesson_planning_no = await numberAfterLast(
        'v1/lessonplanning/getLessonPlanningNumber',
        { academic_year_id, institute_id },
        'lesson_planning_no',
      );
      // Without a number nothing is saved, and what was typed stays in the form.
      if (lesson_planning_no === null) return;
      const form = {
        employee_id,
        institute_id,
        lecture_topic,
        department_id: ids.stream_id,
        class_id: ids.class_id,
        academic_year_id,
        section_id: ids.section_id,
        subject_id: ids.subject_id,
        lecture_code,
        lesson_planning_no,
      };
      // Returning before the resets keeps the choices and both texts, so a failed save can be
      // tried again without typing them anew.
      if (!(await save({ path: paths.TeacherUploadLesson_api, form }))) return;
      choices.clear();
      setTopic('');
      setCode('');
      ErrorAlert(t('LESSON_UPLOADED'));
    });
  };

  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy && t('PLEASE_WAIT_LOADER_LESSON')}>
      <CascadePickers choices={choices} MandatorySign leading />
      <FormTextInput value={lecture_topic} onChangeText={setTopic} placeHolder={t('LESSON_TITLE_TEXT')} />
      <FormTextInput value={lecture_code} onChangeText={setCode} placeHolder={t('LESSON_CODE_TEXT')} />
      <MandatoryNote />
    </FormPage>
  );
}

export function LessonPlanTeacherTabsScreenV1({ title = '' }: Partial<TileLaunchParams>) {
  const { employee_id } = useWhose();
  return (
    <SavedTabs
      upload={() => <LessonPlanUploadScreenV1 />}
      view={() => (
        <StaffItemList
          header={title}
          of={{ employee_id }}
          path={paths.TeacherViewLesson_api}
          choices={ownChoices}
          lines={(row) => [line.topic(row), line.code(row), line.subject(row), line.class(row), line.section(row)]}
          details={lessonDetails}
        />
      )}
    />
  );
}
