import { useEffect, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { shownName } from '@/core/login';
import { t } from '@/i18n';
import { readRecord } from '@/platform/deviceKeys';
import { theme } from './theme';

/** Says for which of the children a parent does something. Others see nothing. */
export function ForChild() {
  const [name, setName] = useState('');
  useEffect(() => {
    void readRecord<{ first_name?: string; last_name?: string }>('sibling').then(
      (child) => child && setName(shownName(child.first_name, child.last_name)),
    );
  }, []);
  return !!name && <Text style={styles.line}>{`${t('ATTENDANCE_STUDENTNAME_TEXT')}: ${name}`}</Text>;
}

const styles = StyleSheet.create({ line: { marginVertical: 6, color: theme.faint, fontSize: 14 } });
