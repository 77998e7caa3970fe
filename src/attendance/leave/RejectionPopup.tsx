import { useState } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { useBusy } from '@/core/saving';
import { t } from '@/i18n';
import { TextInputArea } from '@/ui/form/FormTextInput';
import { MainButton } from '@/ui/MainButton';
import { Popup } from '@/ui/Popup';
import { theme } from '@/ui/theme';

interface Props {
  /** Whose leave it is. */
  person: string;
  /** The popup stays, with its reason, until whoever shows it takes it away. Meanwhile it can't be closed. */
  onSubmit: (reason: string) => Promise<unknown>;
  onClose: () => void;
}

/** Asks why a leave is rejected. */
export function RejectionPopup({ person, onSubmit, onClose }: Props) {
  const [reason, setReason] = useState('');
  const [sending, run] = useBusy();
  return (
    <Popup visible title={t('LEAVE_REASON')} onClose={sending ? () => {} : onClose} firm>
      <ScrollView style={styles.page} contentContainerStyle={styles.entries} keyboardShouldPersistTaps="handled">
        <Text style={styles.person}>{person}</Text>
        <TextInputArea value={reason} onChangeText={setReason} placeHolder={t('LEAVE_REASON')} />
        <MainButton
          text={t('SUBMIT_BUTTON')}
          disabled={!reason || sending}
          onPress={() => void run(() => onSubmit(reason))}
        />
      </ScrollView>
    </Popup>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 0, flexShrink: 1 },
  entries: { padding: 16 },
  person: { color: theme.main, fontSize: 16, fontWeight: '700' },
});
