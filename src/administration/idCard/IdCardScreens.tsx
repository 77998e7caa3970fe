/*
 * Makes a student's identity card in two steps. The first screen leads through the pick lists to a
 * student, gets a photo from the camera or the gallery, and turns the register number into a QR
 * code. Photo, code, student and institute then travel as scene parameters to the preview, which
 * lets `idCard` write them out as HTML in two layouts.
 */
import { StyleSheet, Text, View } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import { pickLists } from '@/core/choiceRequests';
import { type ChoiceLists, rollNumber } from '@/core/choices';
import type { TileScenes } from '@/core/launchParams';
import { askPickList, tells } from '@/core/pickList';
import { useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { type PhotoFrom, pickPhoto } from '@/platform/pickers';
import { ButtonBar, photoButtons } from '@/ui/form/Attachments';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { FormPage } from '@/ui/form/FormPage';
import { CardPreview } from '@/ui/paper/CardPreview';
import { theme } from '@/ui/theme';
import type { StudentRecord } from '../students/students';
import { type IdCardViewParams, idCard } from './card';
import { qrCodeOf } from './qrCode';

/**
 * The lists build on each other: classes are asked for by shift and stream, sections by class, and
 * students by section.
 */
const lists: ChoiceLists = {
  stream: {
    path: 'api/department/fetchDepartmentsWithinInstituteForTeachingStaff/',
    of: 'institute_id',
    tell: tells.error,
  },
  shift: { ...pickLists.shifts, tell: tells.error },
  class: { path: pickLists.classes.path, json: ['institute_id', 'shift_id', 'stream_id'], tell: tells.titled },
  section: { path: pickLists.batches.path, json: ['institute_id', 'class_id'], tell: tells.titled },
  student: {
    // The fixed `fetch: 'all'` goes along with the institute and the section, which are read from
    // the place at the moment of asking.
    from: (place) =>
      askPickList(
        {
          path: 'api/hostelfeescollection/fetchStudentandHostelFeesDetailswithinSection',
          json: ['academic_year_id'],
          also: { fetch: 'all', institute_id: place.institute_id, section_id: place.section_id },
          tell: tells.titled,
        },
        place,
      ),
    about: rollNumber,
  },
};

/** Makes a student's identity card, as soon as there is a photo. */
export function IdCardGenerateScreen({ InstituteAddress }: TileScenes['generateIDCard']) {
  const choices = useChoices(lists, useWhose());
  const scene = useScene();
  const [busy, run] = useBusy();
  const student: StudentRecord | undefined = choices.chosen.student;

  // Each early return leaves the chosen student in place, so another press of a button can start
  // over.
  const make = (from: PhotoFrom) =>
    run(async () => {
      if (!student) return showOkAlert(t('SELECT_STUDENT_TEXT')); // before a photo is taken for nobody
      // The bytes are asked for as base64 because the card embeds the photo in its HTML instead of
      // pointing to a file. Only a picture from the gallery is cropped.
      const photo = await pickPhoto(from, { quality: 0.5, crop: from === 'gallery', base64: true });
      if (!photo) return;
      // A missing register number becomes an empty text, for which no code is made. The number 0
      // becomes '0', which counts as a text and does get one.
      const number = String(student.register_number ?? '');
      // `qrCodeOf` can reject, for instance when a text is too long for the largest code. Turning
      // that into null brings it to the same alert as a missing number.
      const QRCode = number ? await qrCodeOf(number).catch(() => null) : null;
      if (!QRCode) return showAlert({ title: 'Error', text: 'Cannot create QR code for ID Card, Try Again' });
      scene.open('viewIDCard', {
        idcardImage: { data: photo.base64! },
        QRCode,
        StudentDetails: student,
        InstituteAddress,
      });
    });
  return (
    <FormPage busy={busy}>
      <CascadePickers choices={choices} />
      <Text style={styles.caption}>Select Image for ID Card :</Text>
      <ButtonBar buttons={photoButtons({ captureImage: () => make('camera'), picPhoto: () => make('gallery') })} />
    </FormPage>
  );
}

/** An A4 page as wide as the card's own. */
const SHEET = { width: 800, height: 1131 };

/**
 * The flag of `idCard` chooses the lying layout. Both layouts are given the same upright sheet,
 * whose height follows from A4: 800 × 297 / 210 is about 1131.
 */
export function IdCardPreviewScreen(card: IdCardViewParams) {
  return (
    <CardPreview
      title="ID Card"
      id={card.StudentDetails.id}
      layouts={[
        { name: 'Portrait', html: idCard(card, false), size: SHEET },
        { name: 'Landscape', html: idCard(card, true), size: SHEET },
      ]}
    />
  );
}

/** No door leads here at present. */
export const IdCardPlaceholderScreen = () => (
  <View style={styles.placeholder}>
    <Text style={styles.light}>ShowIDCard</Text>
  </View>
);

const styles = StyleSheet.create({
  caption: { marginTop: 14, color: theme.main, fontSize: 15, fontWeight: '600' },
  placeholder: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#2c3e50' },
  light: { color: 'white' },
});
