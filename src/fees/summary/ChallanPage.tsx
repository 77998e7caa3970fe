import { type ComponentProps, type ReactElement, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sumOf } from '@/core/amounts';
import { firstFailing, useBusy } from '@/core/saving';
import type { AttachmentsOfForm } from '@/core/useAttachments';
import { t } from '@/i18n';
import { ChipButton } from '@/ui/ChipButton';
import { Fact } from '@/ui/Facts';
import { AttachmentPreviewStrip, ButtonBar } from '@/ui/form/Attachments';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormPage } from '@/ui/form/FormPage';
import { StudentCard } from '../receipts/StudentCard';

/** When a challan was paid at the bank, and whether with the late fee. */
export interface Deposit {
  late: boolean;
  date: string;
}

interface Props {
  student: ComponentProps<typeof StudentCard>;
  /** What there is to pay, in a table. */
  amounts: ReactElement;
  /** Without the late fee. */
  fees: number;
  lateFee: number;
  challan: AttachmentsOfForm;
  /** How a file is chosen. */
  pick: Omit<ComponentProps<typeof ButtonBar>['buttons'][number], 'text'>;
  /** Says what is still missing. */
  tell: (words: string) => void;
  send: (deposit: Deposit) => Promise<unknown>;
}

/** Takes the challan that the bank has stamped, and what was paid with it. */
export function ChallanPage({ student, amounts, fees, lateFee, challan, pick, tell, send }: Props) {
  const [late, setLate] = useState(true);
  const [date, setDate] = useState('');
  const [saving, run] = useBusy();
  const submit = () => {
    const words = firstFailing([
      [!date, t('PLEASE_SELECT_DATE')],
      [!challan.count, t('PLEASE_SELECT_FILE')],
    ]);
    if (words) tell(words);
    else void run(() => send({ late, date }));
  };
  const file = challan.GalleryImages[0] ?? challan.DocumentsPicked[0];
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={submit} saving={saving} preparing={challan.preparing}>
      <View style={styles.student}>
        <StudentCard {...student} />
      </View>
      {amounts}
      <View role="radiogroup" style={styles.choice}>
        <ChipButton ButtonName={`${t('WITHOUT_LATE_FEE')}(${fees})`} isBordered={late} onPress={() => setLate(false)} />
        <ChipButton
          ButtonName={`${t('WITH_LATE_FEE')}(${sumOf([fees, lateFee])})`}
          isBordered={!late}
          onPress={() => setLate(true)}
        />
      </View>
      <DatePickerControl
        date={date}
        placeholder={t('SELECT_CHALLAN_DEPOSITED_DATE')}
        min="1992-06-05"
        max="2050-01-20"
        onDateChange={setDate}
      />
      <Fact label={t('DEPOSITED_CHALLAN')} value={file?.name ?? t('NO_FILE_SELECTED')} />
      <ButtonBar buttons={[{ ...pick, text: t('Choose_File_text') }]} />
      <AttachmentPreviewStrip {...challan} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  // In line with the fields.
  student: { marginHorizontal: -12 },
  choice: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginVertical: 6 },
});
