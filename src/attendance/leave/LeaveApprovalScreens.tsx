/*
 * Shows lists of leave applications and lets a teacher, principal or administrator approve or
 * reject the pending ones. The list on view is the filter of one paged list and brings along how
 * its rows are asked for, described and decided. A decision marks its row, is saved, and then has
 * the list asked for anew, so the new status comes from the server and isn't guessed here. A
 * rejection goes through a popup first where the list wants a reason. The three screens differ in
 * their lists and in where the name comes from.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { TileScenes } from '@/core/launchParams';
import { fullName } from '@/core/login';
import { askPage } from '@/core/pages';
import { recordsIn, same } from '@/core/records';
import { save } from '@/core/saving';
import { type Request, unlessRefused } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { FormDropdown } from '@/ui/form/Dropdown';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { type LeaveList, type LeaveSearch, ofAdministrator, ofClass, ofPrincipal } from './approvals';
import { LeaveSearchForm } from './LeaveSearchForm';
import { isPending, type LeaveApplicationRecord, type StudentLeaveRecord } from './leaves';
import { RejectionPopup } from './RejectionPopup';
import { SwipeApprovalCard } from './SwipeApprovalCard';

/** An application, and whether a decision on it is on its way. */
type Leave = (StudentLeaveRecord | LeaveApplicationRecord) & { deciding?: boolean };

interface Props {
  /** The lists to choose from; the last one shows first. */
  lists: LeaveList[];
  /** Who decides. */
  name: string;
}

/** Where leaves are decided, one list at a time. */
function LeaveApproval({ lists, name }: Props) {
  // The name given to the screen takes the place of the one in `useWhose`, and goes with both the
  // requests for pages and the decisions.
  const whose = { ...useWhose(), name };
  // The filter is a whole `LeaveList` with an optional search, so switching lists also switches
  // the request, the facts and the decisions in one step. It starts with the last of `lists`.
  const list = usePagedList<Leave, LeaveList & { search?: LeaveSearch }>(
    (pages, { page, search }) => askPage({ ...page(pages, whose, search), accepts: unlessRefused }),
    lists.at(-1)!,
    { kind: ({ of }) => of },
  );
  const { of, person, facts, decisions, band } = list.filter;
  // A ref, because `decide` waits for the server and would afterwards still see the `of` of the
  // render it began in. This one tells which list is on view by then.
  const shown = useRef(of);
  // The list that the search form belongs to. It outlives a switch to a list without streams, so
  // the form stays mounted, just hidden, and keeps its entries.
  const [searched, setSearched] = useState<LeaveList>();
  const [rejected, setRejected] = useState<Leave>();

  const show = (one: LeaveList) => {
    // Set before the list starts, so that a decision finishing just now already sees the switch.
    shown.current = one.of;
    if (one.streams) setSearched(one);
    list.start(one);
  };
  /** Gives whether the server has recorded the decision. What it made of the row comes with the list, asked anew. */
  const decide = async (leave: Leave, request: Request, text: string) => {
    // The row carries `deciding` while the save runs, which makes its card busy and holds back a
    // second rejection from the popup.
    const recorded = await list.change(leave, { ...leave, deciding: true }, () => save(request, { title: 'Message' }));
    // Tells the popup to stay open, so the reason can be sent again.
    if (!recorded) return false;
    showAlert({ title: 'Message', text, cancelable: false });
    // Asks anew only if the user is still on the list where the decision was made. Someone who
    // approves in one list and moves to another while it saves isn't pulled back.
    if (shown.current === of) show(lists.find((one) => one.of === of)!);
    return true;
  };
  // `decisions` must exist here. The cards see to that: they are disabled for a list without
  // decisions and for a leave that is no longer pending.
  const reject = (leave: Leave, reason: string) =>
    decide(leave, decisions!.reject(leave, whose, reason), 'Leave Rejected');

  return (
    <>
      <PagedRows
        list={list}
        showMore={lists.length > 1}
        head={
          <>
            {lists.length > 1 && (
              <View style={styles.controls}>
                <FormDropdown
                  options={lists}
                  defaultValue={t('PICKER_SELECT_TYPE')}
                  value={lists.find((one) => one.of === of)}
                  label={(one) => t(one.of)}
                  onSelect={(_, one) => show(one)}
                />
                {searched?.streams && (
                  <LeaveSearchForm
                    streams={searched.streams}
                    hidden={of !== searched.of}
                    onSearch={(search) => list.search({ ...searched, search })}
                  />
                )}
              </View>
            )}
            {band && <ListBand {...band} count={list.rows.length} />}
          </>
        }
        renderItem={(leave) => (
          <SwipeApprovalCard
            person={person(leave)}
            lines={facts(leave)}
            isDisabled={!decisions || !isPending(leave)}
            busy={leave.deciding}
            onPressApprove={() => void decide(leave, decisions!.approve(leave, whose), 'Leave Approved')}
            onPressReject={() => (decisions!.reasoned ? setRejected(leave) : void reject(leave, ''))}
          />
        )}
      />
      {rejected && (
        <RejectionPopup
          person={person(rejected)}
          onClose={() => setRejected(undefined)}
          onSubmit={async (reason) => {
            // After a lost answer the list, asked anew, knows whether it was recorded.
            const leave = recordsIn(list.rows).find(({ id }) => same(id, rejected.id)) ?? rejected;
            // `rejected` is the row as it was when the popup opened, so its present state is
            // looked up by id first. If a decision is still on its way, the list is asked for
            // again and no second one is sent.
            if (leave.deciding) return list.start();
            // A leave that has been decided meanwhile closes the popup without a request. A
            // pending one is rejected, and the popup closes once that is recorded.
            if (!isPending(leave) || (await reject(leave, reason))) setRejected(undefined);
          }}
        />
      )}
    </>
  );
}

/**
 * With one list there is nothing to choose, so neither the dropdown nor the search form is drawn.
 */
export const LeaveTeacherApprovalScreen = ({ Name = '' }: { Name?: string }) => (
  <LeaveApproval lists={[ofClass]} name={Name} />
);

export const LeavePrincipalApprovalScreen = ({ firstname, lastname }: TileScenes['prileave']) => (
  <LeaveApproval lists={ofPrincipal} name={fullName(firstname, lastname)} />
);

export const LeaveAdminApprovalScreen = ({ firstname, lastname }: TileScenes['adminLeave']) => (
  <LeaveApproval lists={ofAdministrator} name={fullName(firstname, lastname)} />
);

const styles = StyleSheet.create({ controls: { paddingHorizontal: 12, paddingVertical: 6 } });
