/*
 * Scans a card and, if its text equals the register number that the scene was launched with, files
 * an early departure for the student in the surrounding context. While the request runs, the
 * scanner is told that it is busy and holds back further reads. Once the departure is filed, the
 * success message replaces the scanner; a failed save leaves the scanner there for another try.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DAY } from '@/core/dates';
import type { TileScenes } from '@/core/launchParams';
import { useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { Icon } from '@/ui/Icon';
import { MainButton } from '@/ui/MainButton';
import { loader } from '@/ui/status';
import { theme } from '@/ui/theme';
import { addArrivalDeparture } from './arrivals';
import { QrScanner } from './QrScanner';

/** A parent picks a child up early: the code on the child's identity card files the departure. */
export default function PickupScanScreen({ RegisterNumber, grno, mobile }: TileScenes['pickeup']) {
  const scene = useScene();
  const whose = useWhose();
  // Holds the message and also serves as the flag: empty means that the scanner is shown, other
  // text that the departure is filed.
  const [filed, setFiled] = useState('');
  const [sending, run] = useBusy();

  const AddEarlyDeparture = async (text: string) => {
    // One moment serves both date and time. Two separate readings around midnight could pair the
    // old day with 00:00 and put the departure almost a day too early.
    const now = dayjs();
    const saved = await addArrivalDeparture(
      {
        academic_year_id: whose.academic_year_id,
        institute_id: whose.institute_id,
        date: now.format(DAY),
        description: '',
        student_id: [whose.student_id],
        time: now.format('HH:mm'),
        type: 'Early Departure',
        class_id: whose.class_id,
        department_id: whose.stream_id,
        grno,
        mobile,
        section_id: whose.section_id,
        semester_id: whose.semester_id ?? null,
        shift_id: whose.shift_id,
        userID: whose.user_id,
      },
      10_000,
    );
    if (!saved) return;
    const words = `Register Number : ${text} Scanned and Matched Successfully with Register ID`;
    setFiled(words);
    showAlert({ title: 'Message', text: words, cancelable: false });
  };

  const onSuccess = (text: string) => {
    // The number is compared as text, so 1042 matches '1042' but not '01042'. Without the null
    // test, a missing register number would become 'undefined' or 'null' and match a code with
    // that very word.
    if (RegisterNumber != null && text === String(RegisterNumber)) void run(() => AddEarlyDeparture(text));
    else showAlert({ text: "Scanned ID Card Doesn't Matched With Your Register ID." });
  };

  return (
    <View style={styles.page}>
      {!filed && <Text style={styles.title}>{t('SCANQRCODE')}</Text>}
      {filed ? (
        // A card that is still held there would file the departure again. The words stay, to be shown at the gate.
        <View style={styles.rest}>
          <Icon name="check-circle" size={96} color={theme.success} />
          <Text style={styles.filed}>{filed}</Text>
        </View>
      ) : (
        <QrScanner onRead={onSuccess} pause={5000} busy={sending} />
      )}
      <View style={styles.foot}>
        <MainButton text={t('DONE_BUTTON_TEXT')} onPress={scene.back} />
      </View>
      {loader(sending)}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { padding: 16, color: theme.main, fontSize: 18, fontWeight: '600', textAlign: 'center' },
  rest: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  filed: { maxWidth: 400, color: theme.text, fontSize: 16, textAlign: 'center' },
  foot: { width: '100%', maxWidth: 480, alignSelf: 'center', padding: 12 },
});
