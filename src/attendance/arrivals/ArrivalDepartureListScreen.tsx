/*
 * Shows the filed arrivals and departures page by page, each as a card that can be deleted.
 * Institute, year, user and departments come from the surrounding context and go into the query of
 * each page request. After a deletion the row calls the list's start, so the list and its rows are
 * tied together by that one callback.
 */
import { shownName } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { DeletableRow } from '@/ui/DeletableRow';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { deleteArrivalDeparture, LISTED, type ListedArrival } from './arrivals';

/** Who came late or left early. */
export function ArrivalDepartureListScreen() {
  const { institute_id, academic_year_id, user_id, departments } = useWhose();
  // The names change on the way out: departments is sent as department_id, and academic_year
  // carries the id of the year.
  const query = { institute_id, academic_year: academic_year_id, users_id: user_id, department_id: departments };
  const list = usePagedList(
    (pages) => askPage<ListedArrival>({ path: LISTED, json: { pagination: pagination(pages), query, search: '' } }),
    undefined,
  );
  return (
    <PagedRows list={list} threshold={0.5} renderItem={(entry) => <Entry entry={entry} onDeleted={list.start} />} />
  );
}

function Entry({ entry, onDeleted }: { entry: ListedArrival; onDeleted: () => void }) {
  const { student_details, type, date, time, description } = entry;
  // Serves both as the card's first line and as what the deletion is about. The student's details
  // may be null, hence the optional access.
  const name = shownName(student_details?.first_name, student_details?.last_name);
  return (
    <DeletableRow about={name} remove={() => deleteArrivalDeparture(entry)} onDeleted={onDeleted}>
      <FactCard
        lines={[
          ['ATTENDANCE_STUDENTNAME_TEXT', name],
          ['TYPE_TEXT', type],
          ['DATE_TEXT', dateText(date, 'DD-MM-YYYY')],
          ['TIME_TEXT', time],
          ['DISCRIPTION_TEXT', description],
        ]}
      />
    </DeletableRow>
  );
}
