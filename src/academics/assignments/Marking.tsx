/*
 * Lists the submissions for one assignment in a table where staff type marks, and sends the marks
 * of all rows together. Rows come from useSubmissions, typed marks gather in a ref by row
 * position, and giveMarks joins the two when the button is pressed. The table and giveMarks must
 * therefore go through the same rows in the same order. A reply with data rebuilds the scene.
 */
import { useRef } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { momentIn } from '@/core/dates';
import { fileName } from '@/core/files';
import { fullName } from '@/core/login';
import { staffQuery } from '@/core/pages';
import { save, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { bySuccess } from '@/core/server';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FormPage } from '@/ui/form/FormPage';
import { openFile } from '@/ui/openFile';
import { Retry } from '@/ui/PagedRows';
import { CellInput, type Column, Table } from '@/ui/Table';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { filesAt } from '../posts/items';
import { AssignmentCards } from './AssignmentCards';
import type { AssignmentDetailParams } from './assignments';
import { type AssignmentSubmissionRecord, before, nothingFound, useSubmissions } from './submissions';

/** An assignment as staff have it: what each student has handed in, and the mark for it. */
export function Marking(assignment: AssignmentDetailParams) {
  const { academic_year_id, institute_id, pageid, attachmentURL, totalMarks, ServerTimeZone } = assignment;
  const { rebuild } = useScene();
  const { list, rows } = useSubmissions(assignment, 'api/assignment/fetchAllWithoutfilter', staffQuery(useWhose()));
  // By row. The fields show it themselves: to draw a whole class anew for each digit would make a phone lag behind.
  const typed = useRef<Record<number, string>>({});
  const [busy, run] = useBusy();

  // Sends every row, changed or not. A typed mark replaces the stored one only if the field was
  // touched: with 7 stored, an untouched field sends 7, typing 9 sends "9", and an emptied field
  // sends "", because ?? passes over null and undefined alone.
  const giveMarks = async () => {
    // The two names are taken out of the row and joined without a space, "Ann" and "Lee" becoming
    // "AnnLee"; a missing one counts as empty.
    const items = rows.map(({ student_firstname, student_lastname, ...row }, at) => ({
      marks: row.marks,
      marks_obtain: typed.current[at] ?? row.marks_obtain,
      attachments: row.attachments,
      name: `${student_firstname ?? ''}${student_lastname ?? ''}`,
      student_id: row.student_id,
      submission_date: row.submission_date,
    }));
    const json = { academic_year_id, attachments: null, attachments_old: null, id: pageid, institute_id, items };
    const reply = await save({ path: 'api/assignment/addAssignmentMarks', accepts: bySuccess, json }, { before });
    // A reply without data gets the "No Record Found" notice. Without any reply nothing more
    // happens here, and the typed marks stay in the ref.
    if (reply?.data) rebuild();
    else if (reply) nothingFound();
  };

  const nameOf = (row: AssignmentSubmissionRecord) => fullName(row.student_firstname, row.student_lastname);
  // On most phones the marks can be typed without scrolling sideways.
  const columns: Column<AssignmentSubmissionRecord>[] = [
    { title: t('ATTENDANCE_STUDENTNAME_TEXT'), width: 84, stays: true, cell: nameOf },
    {
      title: t('Attachements'),
      width: 94,
      // Rows without files, whether the list is null or empty, get an empty cell.
      cell: ({ attachments }) =>
        attachments?.length ? <FileLinks files={filesAt(attachmentURL, attachments)} /> : null,
    },
    {
      title: t('Submission_Date'),
      width: 86,
      cell: ({ submission_date }) => momentIn(ServerTimeZone, submission_date),
    },
    {
      title: t('STUDENT_OBTAIN_MARKS_TEXT'),
      width: 76,
      // The field starts from the stored mark and then keeps its own text. A missing mark becomes
      // an empty string first, or String would show "null" or "undefined".
      cell: (row, at) => (
        <CellInput
          label={`${t('STUDENT_OBTAIN_MARKS_TEXT')}, ${nameOf(row)}`}
          defaultValue={String(row.marks_obtain ?? '')}
          onChangeText={(mark) => {
            // The position is the key that giveMarks looks up. Writing to the ref draws nothing
            // anew.
            typed.current[at] = mark;
          }}
          keyboardType="numeric"
          maxLength={3}
        />
      ),
    },
    { title: t('Marks_Text'), width: 70, cell: () => totalMarks },
  ];
  // Without rows there is no button text, as there is nothing to mark. The page is busy both while
  // marks are being sent and while pages are still being asked for.
  return (
    <FormPage
      ButtonText={rows.length ? t('SUBMIT_BUTTON') : undefined}
      onPressSubmit={() => void run(giveMarks)}
      busy={busy || list.asking > 0}
    >
      <AssignmentCards assignment={assignment} />
      {rows.length > 0 && <Table columns={columns} rows={rows} />}
      {list.failed && <Retry list={list} />}
    </FormPage>
  );
}

function FileLinks({ files }: { files: string[] }) {
  const { scale } = useScreen();
  return files.map((file, at) => (
    <Pressable key={at} role="link" onPress={() => openFile(file)} style={styles.link}>
      <Text style={[styles.name, { fontSize: scale(12) }]}>{fileName(file)}</Text>
    </Pressable>
  ));
}

const styles = StyleSheet.create({
  link: { minHeight: 32, justifyContent: 'center' },
  name: { color: theme.main, textDecorationLine: 'underline' },
});
