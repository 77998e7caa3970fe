/*
 * Shows a student's circulars as cards, provided the permission to see them is given. The query
 * comes from whoever is logged in, the pages come through askCirculars, and a tap hands the chosen
 * circular to the detail screen. Of each row only the first circular is shown.
 */
import { fullName } from '@/core/login';
import { studentQuery } from '@/core/pages';
import { scenes, useScene } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { showAlert } from '@/platform/alerts';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { TimelineCard } from '@/ui/TimelineCard';
import { askCirculars, type CircularRecord, circularDetails } from './circulars';

/** The circulars for a student, also as a parent reads them. */
export function CircularStudentListScreen({ title }: { title: string }) {
  const query = studentQuery(useWhose());
  const { back } = useScene();
  const permission = usePermissions('CIRCULAR', { onFailure: (text) => showAlert({ text }) });
  // The list is set up outside the gate, whatever the permission turns out to be. askCirculars
  // also receives the way back out of this scene.
  const list = usePagedList((pages) => askCirculars(pages, query, back), undefined);
  // Missing values read "-" in the details, and the user type is "Student" whomever the circular
  // was addressed to.
  const open = (circular: CircularRecord) =>
    scenes.open('academyDetails', {
      ...circularDetails(circular, '-'),
      header: title,
      semester: circular.SemesterRef?.semester_name ?? '-',
      usertype: 'Student',
    });
  return (
    <Gate
      permission={permission.of('CIRCULAR_Show')}
      render={() => (
        <PagedRows
          list={list}
          threshold={0.5}
          renderItem={({ Circular: [circular] }) => {
            // A circular without a sender's record passes that empty value on as the teacher's
            // name, since reading names from it would throw.
            const { UserRef, ShiftRef, circular_date, circular_subject, circular_reference_no } = circular!;
            return (
              <TimelineCard
                date={circular_date}
                lines={[
                  ['LISTITEM_TEACHERNAME_TEXT', UserRef && fullName(UserRef.firstname, UserRef.lastname)],
                  ['SHIFT_NAME', ShiftRef?.shift_name],
                  ['LISTITEM_CIRCULARSUBJECT_TEXT', circular_subject],
                  ['LISTITEM_REFRENCE_NO_TEXT', circular_reference_no],
                ]}
                onPress={() => open(circular!)}
              />
            );
          }}
        />
      )}
    />
  );
}
