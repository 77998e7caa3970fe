/*
 * Shows the attendance of students in pages of ten, each row as a card with the student, class,
 * section, date and presence. The request is made up from the ids that `useWhose` gives, and
 * whoever renders it can pass another `path` whose rows have the same shape.
 */
import { askPage } from '@/core/pages';
import { withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { FactCard } from '@/ui/Facts';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { presence, type StudentAttendanceListRecord, wholeName } from './records';

/** The days of the students. */
export function StudentRecords({ path = 'api/studentattendance/fetchAll1' }) {
  const { institute_id, academic_year_id, user_id } = useWhose();
  // The undefined at the end is the search: there is none here, so the page number is all that
  // changes from one request to the next.
  const list = usePagedList(
    (pages) =>
      askPage<StudentAttendanceListRecord>({
        path,
        base: 'API_BASE_LIVE_URL',
        form: { institute_id, academic_year: academic_year_id, pageSize: 10, users_id: user_id, pages },
        accepts: withRows,
      }),
    undefined,
  );
  // The band appears only once there are rows, and it counts those the list holds, not a total
  // from the server.
  return (
    <PagedRows
      list={list}
      head={
        list.rows.length > 0 && (
          <ListBand title="LIST_OF_STUDENTS_TEXT" total="Total_Students" count={list.rows.length} />
        )
      }
      renderItem={({ StudentRef, ClassRef, SectionRef, date, is_present }) => (
        <FactCard
          lines={[
            ['ATTENDANCE_STUDENTNAME_TEXT', wholeName(StudentRef)],
            ['CLASS_NAME_TEXT', ClassRef?.class_name],
            ['SECTION_NAME_TEXT', SectionRef?.section_name],
            ['DATE_TEXT', date],
            presence(is_present),
          ]}
        />
      )}
    />
  );
}
