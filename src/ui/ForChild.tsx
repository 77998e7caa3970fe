import { useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { chosenChild } from '@/core/child';
import { shownName } from '@/core/login';
import { t } from '@/i18n';
import { theme } from './theme';

/** Says for which of the children a parent does something. Others see nothing. */
export function ForChild() {
  const [child] = useState(chosenChild.current);
  if (!child) return null;
  const name = shownName(child.first_name, child.last_name);
  return <Text style={styles.line}>{`${t('ATTENDANCE_STUDENTNAME_TEXT')}: ${name}`}</Text>;
}

const styles = StyleSheet.create({ line: { marginVertical: 6, color: theme.faint, fontSize: 14 } });
