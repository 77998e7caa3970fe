/*
 * Lets a teacher choose a class, a section and a student, mark a behaviour, write a remark and
 * send it. `RemarkUploadScreen` turns the launch parameters into a `place`, from which the pickers
 * start, and hands it with its lists to `RemarkForm`, which can also serve other lists. On submit
 * the form checks that everything is filled in, saves while marked busy, and empties itself only
 * after a success.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ErrorAlert } from '@/core/alerts';
import { pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { type PickList, type Place, tells } from '@/core/pickList';
import { firstFailing, save, useBusy } from '@/core/saving';
import { withRows } from '@/core/server';
import { store } from '@/core/store';
import { useChoices } from '@/core/useChoices';
import { type TextKey, t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { FormPage } from '@/ui/form/FormPage';
import { TextInputArea } from '@/ui/form/FormTextInput';
import { Icon } from '@/ui/Icon';
import { theme } from '@/ui/theme';

/** The stream and the shift whose classes are offered, and who records the remark. */
export interface RemarkFormBag {
  /**
   * These names are those of the launch parameters; `RemarkUploadScreen` maps them to the field
   * names that the requests use.
   */
  streamid?: Id;
  shiftID?: Id;
  Institute_ID?: Id;
  userID?: Id;
  academic_year_id?: Id;
}

/**
 * Both sets of messages are merged, and where they share a key, the one from `tells.slow` wins.
 * Without `rows`, as for the students, the rows aren't reshaped here.
 */
const list = (path: string, form: PickList['form'], rows?: PickList['rows']): PickList => ({
  path,
  form,
  rows,
  tell: { ...tells.all, ...tells.slow },
  accepts: withRows,
});

/** A class and a section go by the ids under which they are taught; semesters play no part. */
const lists: ChoiceLists = {
  class: list(pickLists.classes.path, ['stream_id', 'shift_id', 'institute_id'], (classes) =>
    classes.map(({ class_id, class_name }: Record<string, unknown>) => ({ id: class_id, class_name })),
  ),
  section: list('api/subjectallocation/getSectionWithinEmployeeid', ['class_id', 'employee_id'], (sections) =>
    sections.map(({ section_id, section_name }: Record<string, unknown>) => ({ id: section_id, section_name })),
  ),
  student: list('api/users/getStudentListWithClassAndSection', ['class_id', 'section_id']),
};

/** What the server calls them. */
const BEHAVIOURS: [behavior: string, text: TextKey][] = [
  ['Positive', 'POSITITVE_BEHAVIOUR'],
  ['Nagative', 'NAGITIVE_BEHAVIOUR'],
];

interface FormProps {
  /** The choices that lead to a student, and the ids from which they start. */
  lists: ChoiceLists;
  /**
   * Besides feeding the lists, it supplies the user, the institute and the academic year of the
   * saved remark, and the stream where none is chosen.
   */
  place: Place;
}

/** What a teacher remarks on the behaviour of a student. */
export function RemarkForm({ lists, place }: FormProps) {
  const choices = useChoices(lists, place);
  // One behaviour is chosen from the start and a press can only switch to the other, so `submit`
  // needn't check it.
  const [behavior, setBehavior] = useState('Positive');
  const [remark_description, setDescription] = useState('');
  const [saving, run] = useBusy();

  const submit = () => {
    // The lists of this screen have no stream step, so the stream comes from the place. The
    // default steps in only for undefined, not for null or "".
    const { stream_id = place.stream_id, class_id, section_id, student_id } = choices.filter;
    // The order is that in which the choices depend on each other, and the first failing test
    // gives the message. With a class but no section chosen, people are told of the section,
    // although the student is missing too.
    const missing = firstFailing([
      [!stream_id, t('STREAMFIRST')],
      [!class_id, t('CLASSFIRST')],
      [!section_id, t('SECTIONFIRST')],
      [!student_id, t('SELECT_STUDENT_TEXT')],
      [!remark_description, t('Insert_DESCRPTION')],
    ]);
    if (missing) return showAlert({ text: missing });
    // The checks come before this, so an incomplete form never turns busy.
    void run(async () => {
      const saved = await save({
        base: 'TALVORE_API_LOCAL',
        path: 'api/studentremark/add',
        form: {
          users_id: place.user_id,
          institute_id: place.institute_id,
          department_id: stream_id,
          class_id,
          section_id,
          student_id,
          behavior,
          academic_year_id: place.academic_year_id,
          remark_description,
        },
      });
      // After a failed save the choices and the text stay, so that the remark can be sent again
      // without retyping.
      if (!saved) return;
      // The behaviour isn't reset: after a "Nagative" remark the next one starts with that, too.
      choices.clear();
      setDescription('');
      // Despite its name, this alert tells of the success here.
      ErrorAlert(t('STUDENT_REMARK_UPLOAD'));
    });
  };

  // `saving` is false while nothing is sent and the text to show while something is.
  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={saving && t('PLEASE_WAIT_LOADER_STUDYMATERIAL')}
    >
      <CascadePickers choices={choices} />
      <View style={styles.behaviour} role="radiogroup" aria-label={t('BEHAVOUR_TEXT')}>
        <Text style={styles.text}>{t('BEHAVOUR_TEXT')} :</Text>
        {BEHAVIOURS.map(([value, text]) => {
          // Compares what the server is sent, not the translated label, so the mark is right in
          // any language.
          const chosen = value === behavior;
          return (
            <Pressable
              key={value}
              onPress={() => setBehavior(value)}
              role="radio"
              aria-checked={chosen}
              aria-label={t(text)}
              style={styles.choice}
            >
              <Icon name={chosen ? 'check-circle' : 'circle'} size={20} />
              <Text style={[styles.text, chosen && styles.chosen]}>{t(text)}</Text>
            </Pressable>
          );
        })}
      </View>
      <TextInputArea value={remark_description} onChangeText={setDescription} placeHolder={t('DISCRIPTION_TEXT')} />
    </FormPage>
  );
}

export default function RemarkUploadScreen({
  streamid,
  shiftID,
  Institute_ID,
  userID,
  academic_year_id,
}: RemarkFormBag) {
  // The class list needs the stream, the shift and the institute from here, and the section list
  // needs `employee_id`; under other keys those requests would lack their fields. The employee is
  // read from the store at render, without subscribing to it, and is undefined if there is no
  // login data.
  const place = {
    stream_id: streamid,
    shift_id: shiftID,
    institute_id: Institute_ID,
    user_id: userID,
    academic_year_id,
    employee_id: store.getState().login_reducer.loginData?.data.employee_id,
  };
  return <RemarkForm lists={lists} place={place} />;
}

/**
 * The minimum height gives each choice a row tall enough to press, though its icon measures only
 * 20.
 */
const styles = StyleSheet.create({
  behaviour: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 20 },
  choice: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48 },
  text: { color: 'black', fontSize: 15 },
  chosen: { color: theme.main, fontWeight: '600' },
});
