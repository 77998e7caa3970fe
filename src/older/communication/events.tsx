/*
 * Lists the school's events and lets staff enter new ones. One list component serves both
 * audiences: students get it with their own path, staff with another path and in reversed order.
 * For staff it sits beside a form whose request goes to one of two paths, depending on whether a
 * holiday or another event is entered.
 */
import { EventForm } from '@/communication/events/EventUploadScreen';
import type { EventRecord } from '@/communication/events/events';
import type { ChoiceLists } from '@/core/choices';
import { askPage, rowsAlone } from '@/core/pages';
import { tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { SavedTabs } from '@/ui/UploadViewTabs';
import { EndpointPathTable as paths } from '../endpoints';

/** The school's holidays and events. Nobody says how many pages there are. */
function EventList({ path, newestFirst }: { path: string; newestFirst?: boolean }) {
  const { institute_id } = useWhose();
  // Each page asks for ten rows. As the answer carries no count, uncounted tells askPage not to
  // expect one.
  const list = usePagedList(
    (pages) =>
      askPage<EventRecord>(
        { path, form: { institute_id, event_for_id: 1, pages, pageSize: 10 }, ...rowsAlone },
        { uncounted: true },
      ),
    undefined,
  );
  // The order is applied to the rows as they are handed over for display, not in the request.
  // toReversed gives a new array, so the list's own rows keep the order in which they were loaded;
  // reversing in place would disturb them.
  return (
    <PagedRows
      list={list}
      steady
      order={(events) => (newestFirst ? recordsIn(events).toReversed() : recordsIn(events))}
      renderItem={(event) => (
        <FactCard
          lines={[
            ['EVENT_NAME', event.event_name],
            ['START_DATE', event.start_date],
            ['END_DATE', event.end_date],
            ['INCHARGE_NAME', event.incharge_name],
            ['EVENT_DISCRIPTION', event.event_description],
          ]}
        />
      )}
    />
  );
}

export const EventStudentListScreenV1 = () => <EventList path={paths.TeaViewEvent_api} />;

/**
 * The choice of an event's type. What is picked is kept under event_type_id, and requestOf below
 * receives it as its last argument.
 */
const types: ChoiceLists<'type'> = {
  type: {
    from: {
      path: paths.TeaEventTypeView_api,
      of: 'institute_id',
      accepts: withRows,
      tell: tells.all,
    },
    prompt: 'SELECT_EVENT_TYPE',
    field: 'event_type_id',
    label: ({ event_type_name }) => event_type_name,
  },
};

/** The type of every holiday. */
const HOLIDAY = 1;

/** Staff look at the school's holidays and events, and enter new ones. */
export function EventTeacherTabsScreenV1() {
  // The request names its fields one by one, so nothing else from the draft reaches the server. A
  // holiday goes to its own path with type 1, whatever type was picked; another event sends the
  // picked type. After saving, the next draft keeps the name, the description and the person in
  // charge, but loses both dates and event_for_id, so these must be entered again.
  const { institute_id, academic_year_id } = useWhose();
  return (
    <SavedTabs
      viewFirst
      titles={['ADD_EVENT_TEXT', 'VIEW_EVENT_TEXT']}
      view={() => <EventList path={paths.PrincipalViewEvent_api} newestFirst />}
      upload={() => (
        <EventForm
          types={types}
          requestOf={(is_holiday, { event_name, start_date, end_date, event_description, ...draft }, type) => ({
            path: is_holiday ? paths.PrincipalUploadEvent_api : paths.TeaAddEvent_api,
            form: {
              institute_id,
              event_type_id: is_holiday ? HOLIDAY : type,
              event_name,
              start_date,
              end_date,
              event_description,
              academic_year_id,
              event_for_id: draft.event_for_id,
              incharge_name: draft.incharge_name,
            },
          })}
          next={(draft) => ({ ...draft, start_date: '', end_date: '', event_for_id: undefined })}
        />
      )}
    />
  );
}
