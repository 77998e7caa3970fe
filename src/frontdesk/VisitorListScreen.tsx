/*
 * Lists the visitors page by page and lets each be viewed, edited or deleted. usePagedList asks
 * for the pages, narrowed by what useWhose gives, and PagedRows draws each visitor as a card.
 * Viewing and editing open other scenes, while a deletion is confirmed and carried out here. The
 * list begins anew through list.start, which is handed to useFreshBehind and also called after a
 * deletion.
 */
import { StyleSheet } from 'react-native';
import { askPage, pagination } from '@/core/pages';
import { save, useBusy } from '@/core/saving';
import { scenes } from '@/core/scenes';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ButtonRow } from '@/ui/ButtonRow';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { PersonPhoto } from '@/ui/PersonPhoto';
import { loader } from '@/ui/status';
import { theme } from '@/ui/theme';
import { useFreshBehind } from '@/ui/useFresh';
import type { VisitorBag } from './scenes';
import { timeText } from './times';
import { photoAddress, type VisitorRecord } from './visitors';

/** Everybody who has come to the gate. */
export function VisitorListScreen(bag: VisitorBag) {
  const { academic_year_id, departments, employee_id, institute_id, user_id } = useWhose();
  // The server's names differ from those of useWhose: user_id goes as users_id, departments as
  // department_id and academic_year_id as academic_year.
  const query = {
    academic_year: academic_year_id,
    department_id: departments,
    employee_id,
    institute_id,
    users_id: user_id,
  };
  // There is no search to pass on, hence the undefined at the end and the empty `search` in the
  // body. Unlike the list in useFeeReport, this one isn't told to wait.
  const list = usePagedList(
    (pages) =>
      askPage<VisitorRecord>({
        path: 'api/visitorlisting/fetchAll',
        base: 'API_BASE_LIVE_URL',
        json: { pagination: pagination(pages), query, search: '' },
      }),
    undefined,
  );
  // A visitor is edited in another scene, so the rows held here can be out of date afterwards.
  useFreshBehind(list.start);
  // `deleting` drives the loader at the end, which lies outside the list and so doesn't depend on
  // any one card.
  const [deleting, run] = useBusy();
  // Pressing Delete only asks. 'No' has no handler, so nothing is sent unless 'Yes' is pressed.
  const DeleteItem = ({ id }: VisitorRecord) =>
    showAlert({
      title: 'Delete',
      text: 'Are you sure you want to delete ?',
      buttons: [
        {
          text: 'Yes',
          onPress: () =>
            run(async () => {
              const deleted = await save({ path: `api/visitorlisting/delete/${id}`, method: 'DELETE' });
              // Null means that the deletion didn't go through, and the list stays as it is. The
              // test is against null, so an empty but successful answer still counts. Starting
              // over, rather than taking out the one row, keeps the pages in step, since each
              // later visitor moves up a place on the server. The new list isn't awaited, so the
              // loader doesn't stay for it.
              if (deleted !== null) void list.start();
            }),
        },
        { text: 'No' },
      ],
    });

  return (
    <>
      <PagedRows
        list={list}
        renderItem={(visitor) => (
          <FactCard
            head={
              <PersonPhoto address={photoAddress(visitor)} name={visitor.visitor_name ?? ''} style={styles.photo} />
            }
            lines={[
              ['Visitor_Name', visitor.visitor_name],
              ['MEETUP_PERSION', visitor.visitor_meeting],
              ['In_TIME', timeText(visitor.in_time)],
              ['OUT_TIME', timeText(visitor.out_time)],
            ]}
          >
            <ButtonRow
              buttons={[
                {
                  text: t('View_More'),
                  colour: '#1565C0',
                  // The view is given the whole record as already loaded, whereas editing below
                  // gets only the id.
                  onPress: () => scenes.open('visitorLstViewId', { item: visitor, title: t('Visitor_ID_VIEW') }),
                },
                {
                  text: t('ATTENDANCE_EDIT_TEXT'),
                  colour: '#B45309',
                  // `title` comes after the spread, so it replaces any title this screen was
                  // itself opened with; the rest of the bag is passed on unchanged.
                  onPress: () =>
                    scenes.open('visitorLstUpload', { ...bag, title: t('VISITORS_EDITING'), item_id: visitor.id }),
                },
                { text: t('Delete'), colour: theme.danger, onPress: () => DeleteItem(visitor) },
              ]}
            />
          </FactCard>
        )}
      />
      {loader(deleting)}
    </>
  );
}

const styles = StyleSheet.create({
  photo: { alignSelf: 'center', width: 72, height: 72, marginBottom: 8, borderRadius: 8 },
});
