/*
 * Two paged lists draw their rows with the same EventCard, one for staff and one for students and
 * parents. In each, usePagedList is given a function that asks for a page, and PagedRows draws
 * what the list holds. They differ in the shape of the request, JSON for staff and a form for the
 * others, and in the texts they hand to the card.
 */
import { calendarDay } from '@/core/dates';
import { askPage, pagination } from '@/core/pages';
import { unlessRefused } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { EventCard } from './EventCard';
import type { EventRecord } from './events';

/** All holidays and events, for staff. */
export function EventTeacherListScreen() {
  const { institute_id, academic_year_id, user_id } = useWhose();
  // The server's names differ from the client's here: academic_year and users_id, not
  // academic_year_id and user_id.
  const query = { institute_id, academic_year: academic_year_id, users_id: user_id };
  const list = usePagedList(
    (pages) =>
      askPage<EventRecord>({
        path: 'api/events/getEventsWithinInstitute',
        json: { pagination: pagination(pages), query, search: '' },
      }),
    undefined,
  );
  return (
    <PagedRows
      list={list}
      threshold={0.5}
      renderItem={(event) => (
        <EventCard
          event={event}
          about={event.EventTypeRef?.event_type_name ?? t('No_Event_Name')}
          audience={event.EventForRef?.event_for_name ?? '-'}
          ends={dateText(calendarDay(event.end_date), 'DD-MM-YYYY')}
        />
      )}
    />
  );
}

/** What students and parents may know of. */
export function EventStudentListScreen() {
  const { institute_id } = useWhose();
  const permission = usePermissions('ADD_EVENTS');
  // Called outside the Gate's render, since a hook has to run on every render of the component,
  // whatever the permission says.
  const list = usePagedList(
    (pages) =>
      askPage<EventRecord>({
        path: 'api/events/eventsForTeachers',
        form: { institute_id, event_for_id: 1, pages, pageSize: 10 },
        accepts: unlessRefused,
      }),
    undefined,
  );
  // The line under the name is the person in charge here, not the type, and the end date is shown
  // as the server wrote it, without the DD-MM-YYYY form of the staff list.
  return (
    <Gate
      permission={permission.of('ADD_EVENTS_Show')}
      render={() => (
        <PagedRows
          list={list}
          renderItem={(event) => (
            <EventCard
              event={event}
              about={`${t('INCHARGE_NAME')} : ${event.incharge_name || '-'}`}
              ends={event.end_date || '-'}
              dateLast
            />
          )}
        />
      )}
    />
  );
}
