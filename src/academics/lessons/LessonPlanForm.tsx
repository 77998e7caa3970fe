/*
 * Collects a lesson plan and saves it in two requests: the first fetches the plan's number, the
 * second posts the plan under that number. `submit` checks the entries and only then starts
 * `send`, which stops at the first request that brings nothing. The caller supplies the chain of
 * choices, the notification and what happens after saving, so the same form serves teachers and
 * administrators. The topic rows live in one array that is replaced, never altered in place.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import type { ChoiceLists } from '@/core/choices';
import { firstFailing, nextNumber, useBusy } from '@/core/saving';
import { bySuccess } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { newKey } from '@/ui/form/newKey';
import { theme } from '@/ui/theme';
import { post, warn } from '../posts/adminForm';

interface LessonPlanItem {
  /**
   * Serves React alone, to tell rows apart while they are added and removed; it is left out of
   * what is posted.
   */
  key: number;
  lecture_code: string;
  lecture_topic: string;
}

/**
 * Each row needs a key of its own, since two new rows are otherwise alike.
 */
const newItem = (): LessonPlanItem => ({ key: newKey(), lecture_code: '', lecture_topic: '' });

interface Props {
  choices: ChoiceLists;
  notification: string;
  /**
   * Called only after a successful save, and the form doesn't clear itself, so leaving or renewing
   * it is up to this function.
   */
  onSent: () => void;
}

/** A numbered plan: a class and subject, two dates, and one or more topics with their codes. */
export function LessonPlanForm({ notification, onSent, ...props }: Props) {
  const whose = useWhose();
  const { academic_year_id, institute_id, user_id, user_roles_id } = whose;
  const choices = useChoices(props.choices, whose);
  const today = useToday();
  // State stays undefined until a date is picked, and the default fills in `today` on each render.
  // An untouched date therefore follows `today`, while a picked one stays.
  const [start = today, setStart] = useState<string>();
  const [end = today, setEnd] = useState<string>();
  // The initializer is a function so that a key is drawn once, not on every render.
  const [items, setItems] = useState(() => [newItem()]);
  const [busy, run] = useBusy();

  const { missing, filter: ids } = choices;
  const submit = () => {
    // The rows are built before `firstFailing` looks at them, so `missing.prompt` needs its own
    // guard for when every choice is made. Choices come before dates, as on the page.
    const words = firstFailing([
      [!!missing, missing ? t(missing.prompt) : ''],
      [!start, t('START_DATE')],
      [!end, t('END_DATE')],
    ]);
    // One row without a code or a topic holds back the whole plan: with three rows and the second
    // one's code empty, nothing is sent.
    if (words) warn(words);
    else if (items.some((item) => !item.lecture_code || !item.lecture_topic))
      showOkAlert('Enter Lesson Code and Lesson Title');
    else void run(send);
  };

  // The number is fetched at the moment of sending, so a form that is opened and abandoned asks
  // for none.
  const send = async () => {
    const lesson_planning_no = await nextNumber(
      {
        path: 'api/lessonplanning/getLessonPlanningNumber/',
        json: { academic_year_id, institute_id },
        accepts: bySuccess,
      },
      'lesson_planning_no',
    );
    // Without a number there is nothing to file the plan under, so it isn't posted and the entries
    // stay as they are.
    if (lesson_planning_no === null) return;
    // A teacher picked in the choices goes before the signed-in user: with `ids.employee_id` 12
    // and an own id of 7 the plan is posted for 12, and with none picked for 7. The topics travel
    // as JSON text, for example `[{"lecture_code":"L1","lecture_topic":"Atoms"}]`.
    const saved = await post({
      path: 'api/lessonplanning/add',
      parts: {
        uploadpath: 'lesson_planning_attachment',
        fileCount: 0,
        lesson_planning_no,
        department_id: ids.stream_id,
        shift_id: ids.shift_id,
        employee_id: ids.employee_id ?? whose.employee_id,
        items: JSON.stringify(items.map(({ lecture_code, lecture_topic }) => ({ lecture_code, lecture_topic }))),
        class_id: ids.class_id,
        section_id: ids.section_id,
        subject_id: ids.subject_id,
        description: null,
        attachments: '',
        attachments_old: null,
        academic_year_id,
        institute_id,
        user_id,
        start_date: start,
        end_date: end,
        user_roles_id,
        semester_id: ids.semester_id ?? '',
        notification,
      },
    });
    if (!saved) return;
    ErrorAlert(t('LESSON_UPLOADED'));
    onSent();
  };

  // The row is found by identity, so `item` must come from the current `items`; an outdated object
  // would match nothing. The copy keeps its `key`, which lets React keep the same input while
  // someone types.
  const change = (item: LessonPlanItem, part: Partial<LessonPlanItem>) =>
    setItems(items.map((one) => (one === item ? { ...one, ...part } : one)));
  // The remove button is drawn only from two rows upwards, so at least one topic always remains to
  // be filled in.
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={busy}>
      <CascadePickers choices={choices} MandatorySign />
      <DatePickerControl date={start} placeholder={t('START_DATE')} onDateChange={setStart} />
      <DatePickerControl date={end} placeholder={t('END_DATE')} onDateChange={setEnd} />
      <Pressable
        role="button"
        onPress={() => setItems([...items, newItem()])}
        style={({ pressed }) => [styles.add, pressed && styles.pressed]}
      >
        <Text style={styles.text}> + Add Lesson Topic and Lesson Code </Text>
      </Pressable>
      {items.map((item, at) => (
        <View key={item.key} style={styles.item}>
          <View style={styles.fields}>
            <FormTextInput
              value={item.lecture_topic}
              onChangeText={(lecture_topic) => change(item, { lecture_topic })}
              placeHolder={t('LESSON_TITLE_TEXT')}
            />
            <FormTextInput
              value={item.lecture_code}
              onChangeText={(lecture_code) => change(item, { lecture_code })}
              placeHolder={t('LESSON_CODE_TEXT')}
            />
          </View>
          {items.length > 1 && (
            <Pressable
              role="button"
              aria-label={`Remove ${at + 1}`}
              onPress={() => setItems(items.filter((one) => one !== item))}
              style={({ pressed }) => [styles.remove, pressed && styles.pressed]}
            >
              <Text style={styles.text}> x </Text>
            </Pressable>
          )}
        </View>
      ))}
    </FormPage>
  );
}

/**
 * `fields` takes what the remove button leaves: in a row 360 wide, 360 - 44 - 8 = 308.
 */
const styles = StyleSheet.create({
  add: {
    minHeight: 48,
    marginVertical: 8,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '#D5DAE0',
  },
  pressed: { opacity: 0.6 },
  text: { color: theme.main, fontWeight: '600', fontSize: 15 },
  item: { flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1, borderBottomColor: theme.line },
  fields: { flex: 1 },
  remove: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: '#D5DAE0',
  },
});
