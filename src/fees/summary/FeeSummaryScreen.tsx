/*
 * Loads a student's instalments and settles what can be done with each. FeeSummaryScreen fetches
 * the rows and the settings, and starts over when useFresh calls for it. Instalments then asks for
 * the class's fee heads and makes the buttons that InstalmentList puts on the cards. A button
 * opens another scene with params shaped by challanOf, uploadOf or paymentOf. The cards don't wait
 * for the fee heads.
 */
import { useIsFocused } from '@react-navigation/native';
import { useContext, useEffect, useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { recordsIn } from '@/core/records';
import { scenes } from '@/core/scenes';
import { send } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { iOS } from '@/platform/system';
import { Loaded } from '@/ui/Loaded';
import { TabShown } from '@/ui/useBack';
import { useFresh } from '@/ui/useFresh';
import { useScreen } from '@/ui/useScreen';
import { InstalmentList } from './InstalmentList';
import {
  challanOf,
  type FeeAllocationRecord,
  type FeeSettingsRecord,
  fetchInstalments,
  paymentOf,
  type StudentFeeCollectionRecord,
  uploadOf,
} from './instalments';

/** All instalments of a student's fee. */
export function FeeSummaryScreen() {
  // FeeStudentTabsScreen replaces user_id for its paying tab only, so this is the one from around
  // the tabs.
  const { user_id } = useWhose();
  // Serves as the key of Loaded: a new number makes React mount it afresh, so neither old rows nor
  // old fee heads linger.
  const [turn, setTurn] = useState(0);
  const inFront = useIsFocused();
  // Something may be paid in the tab beside it, and a challan handed in over it.
  useFresh(useContext(TabShown) && inFront, () => setTurn(turn + 1));
  return (
    <Loaded
      key={turn}
      load={() => fetchInstalments(user_id, 'API_BASE_LIVE_URL')}
      render={(parts) => <Instalments {...parts} />}
    />
  );
}

interface Props {
  rows: StudentFeeCollectionRecord[];
  settings: FeeSettingsRecord | null;
}

function Instalments({ rows, settings }: Props) {
  const { class_id, institute_id, academic_year_id } = useWhose();
  // Empty until the answer comes. An upload opened before that counts with the instalment's own
  // total instead. With heads of 600 and 400, a concession of 100 and a total of 900, both ways
  // give 900: -100 + 600 + 400, or 900 as it is.
  const [heads, setHeads] = useState<FeeAllocationRecord[]>([]);
  const latest = useLatest();
  const { tablet } = useScreen();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once, when the rows have come
  useEffect(() => {
    // The stream is read from the last row, while class, institute and year come from useWhose.
    // Without rows there is no stream to ask for, so no request is made.
    const last = rows.at(-1);
    if (!last) return ErrorAlert('No Fee Collection available');
    const form = { stream_id: last.StudentRef?.stream_id, class_id, is_deleted: 0, institute_id, academic_year_id };
    void latest(
      () => send({ path: 'api/feecollection/getFeeAlloction', base: 'API_BASE_LIVE_URL', form }),
      ({ reply }) => setHeads(recordsIn(reply?.data)),
    );
  }, []);

  const buttonsOf = (row: StudentFeeCollectionRecord) => {
    const title = t('Fees_SUMMARY_TEXT');
    // challanOf and uploadOf read fields straight from the settings and would throw on null; with
    // an empty object those values are just undefined.
    const terms = settings ?? {};
    // The params are put together when the button is pressed, not when the card is drawn.
    const view: [TextKey, () => void] = [
      'VIEW_Challan',
      () => scenes.open('viewpdf', { title, ...challanOf(row, terms, heads) }),
    ];
    const upload: [TextKey, () => void] = [
      'Upload_Challan',
      () => scenes.open('uploadchallan', { title: t('Upload_Challan'), ...uploadOf(row, terms, heads) }),
    ];
    const details: [TextKey, () => void] = [
      'VIEW_DETAILS',
      () => scenes.open('feedetail', { title, ...paymentOf(row) }),
    ];
    // On an iOS phone only a row with this status can have its challan uploaded. An iOS tablet
    // offers the upload on each row, and other platforms show all three buttons whatever the
    // status.
    const onPhone = row.status === 'CHALLAN_GENERATED' ? [upload] : [];
    return iOS ? (tablet ? [upload] : onPhone) : [view, upload, details];
  };
  return <InstalmentList rows={rows} settings={settings} buttonsOf={buttonsOf} />;
}
