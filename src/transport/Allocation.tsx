import { useEffect } from 'react';
import { StyleSheet, Text } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import { send } from '@/core/server';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FormPage } from '@/ui/form/FormPage';
import { routesOf } from './transport';

/** Who travels on which route: the server can't take that yet, so there is nothing to fill in. */
export function TransportAllocationAddScreen() {
  const whose = useWhose();
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => void send(routesOf(whose)), []);
  return (
    <FormPage ButtonText={t('SUBMIT_BUTTON')} onPressSubmit={() => showOkAlert(t('SELECT_VEHICLE_NUMBER'))}>
      {null}
    </FormPage>
  );
}

export const TransportAllocationListScreen = () => <Text style={styles.text}> AllocationList </Text>;

const styles = StyleSheet.create({ text: { padding: 12 } });
