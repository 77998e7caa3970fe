/*
 * Lists the school's timetables and shows a chosen one by its days. A tap on a card opens the
 * timetable scene with the row's id, and the day screen puts such an id into its request path. The
 * two requests are judged differently: the list by withRows, the single timetable by byStatus.
 */
import { AskedDays } from '@/academics/timetables/TimetableDays';
import type { TimetableRecord } from '@/academics/timetables/timetables';
import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { byStatus, withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { scenes } from '../scenes';

/** All timetables of the school. */
export function TimetableIndexScreenV1({ title = '' }: Partial<TileLaunchParams>) {
  // The page number is left out, so the same request goes out whichever page is asked for.
  const list = usePagedList(
    () => askPage<TimetableRecord>({ path: 'api/schooleTimeTable/timeTableList', accepts: withRows }),
    undefined,
  );
  // References that a row lacks leave their line without a value, and the card still shows and
  // opens.
  return (
    <PagedRows
      list={list}
      renderItem={({ id, name, InstitutionDetailsRef, DepartmentsRef, ClassRef, SectionRef }) => (
        <FactCard
          onPress={() => scenes.open('timetable', { title, id })}
          lines={[
            ['PROFILE_INSTITUTE_NAME', InstitutionDetailsRef?.name],
            ['FILTER_STREAM_TEXT', DepartmentsRef?.department_name],
            ['FILTER_CLASS_TEXT', ClassRef?.class_name],
            ['FILTER_SECTION_TEXT', SectionRef?.section_name],
            ['TIMETABLE_NAME', name],
          ]}
        />
      )}
    />
  );
}

/** One timetable day by day, from today on. */
export const TimetableDayScreenV1 = ({ id }: { title: string; id: Id }) => (
  <AskedDays request={{ path: `api/schooleTimeTable/timeTableView/${id}`, accepts: byStatus }} earlier plain />
);
