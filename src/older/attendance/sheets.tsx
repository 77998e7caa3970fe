/*
 * Sets up the shared attendance screens for a teacher. One Staff object says which lists are
 * offered, how students and a held sheet are asked for, and how marks are saved; the tabs for
 * taking and for correcting both get it. Either way the sheet goes through save, which turns its
 * rows into one JSON body. A button in the title bar opens the QR scanner, whose screen is set up
 * here too.
 */
import QrScanScreen from '@/attendance/arrivals/QrScanScreen';
import { CorrectAttendance } from '@/attendance/sheet/CorrectAttendance';
import { ABSENT, PRESENT, type StudentAttendanceEntry } from '@/attendance/sheet/sheet';
import type { MarkedSheet, Staff } from '@/attendance/sheet/staff';
import { TakeAttendance } from '@/attendance/sheet/TakeAttendance';
import { type Request, withRows } from '@/core/server';
import { Tabs } from '@/ui/Tabs';
import { useTitleBar } from '@/ui/TitleBar';
import { formChoices } from '../academics/choices';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { notice } from '../notices';
import { scenes } from '../scenes';
import { t } from '../texts';

/** A student as the server sent them, with the mark; whoever has none, or is on leave, stays as they are. */
const marked = ({ is_present, ...student }: StudentAttendanceEntry) =>
  is_present === PRESENT || is_present === ABSENT
    ? { ...student, isSelected: is_present === PRESENT, is_present }
    : student;

/** The rows say themselves what they are of. */
const save = ({ rows }: MarkedSheet): Request => ({
  path: paths.SetStudentAttendance_api,
  json: { dataContent: rows.map(marked) },
});

const { stream, class: classes, section } = formChoices;

/**
 * Both tabs read this object, so a change to save or to a text shows in taking and in correcting
 * alike.
 */
const teacher: Staff = {
  lists: () => ({ stream: { ...stream, prompt: 'PICKER_SELECT_STREAM' }, class: classes, section }),
  choosesOnly: true,
  notifies: false,
  emptyFirst: false,
  // The date is not sent: this list depends on the section and the teacher. The sheet already
  // held, asked for below, is the one that takes a date.
  students: ({ stream_id, class_id, section_id }, _date, { employee_id, institute_id }) => ({
    path: paths.AttendanceStudentList_api,
    form: { employee_id, institute_id, stream_id, class_id, section_id },
    accepts: withRows,
  }),
  take: save,
  // Here the section and the date are enough; neither the employee nor the institute is sent.
  heldSheet: ({ class_id, section_id }, date) => ({
    path: paths.ViewStudentAttendance_api,
    form: { class_id, section_id, date },
    accepts: withRows,
  }),
  correct: save,
  texts: {
    noStream: 'STREAMFIRST',
    noDate: 'DATE_TEXT',
    // A function rather than a finished text, so t runs when the words are needed and not while
    // the module loads.
    noRecords: () => t('NO_DATA'),
    saving: () => t('PLEASE_WAIT_LOADER_ATTENDANCE'),
    saved: 'ATTENDANCE_SAVED',
  },
  startsOver: 'anew',
  keepsMarks: true,
};

/** A teacher takes the attendance of a section, and corrects what was taken. */
export function StudentAttendanceTabsScreenV1({ title = '' }: Partial<TileLaunchParams>) {
  // The path is a literal because the bundler resolves an image in require at build time; a
  // computed path would not be found.
  const image = require('../../../assets/qr.png');
  useTitleBar({ right: [{ label: 'QR code', image, onPress: () => scenes.open('qrscan', { title }) }] });
  return (
    <Tabs
      tabs={[
        { title: t('TAB_UPLOAD_TEXT'), render: () => <TakeAttendance staff={teacher} byLecture={false} /> },
        { title: t('TAB_VIEW_TEXT'), render: () => <CorrectAttendance staff={teacher} byLecture={false} /> },
      ]}
    />
  );
}

export const QrScanScreenV1 = ({ title }: { title: string }) => <QrScanScreen title={title} say={notice} />;
