/*
 * Lists a task's assignees with the status of each, under a heading that scales with the screen. A
 * dash stands in for a name or status that is gone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n';
import { FactText } from '@/ui/Facts';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { assigneeName, type TaskAssigneeRecord } from './tasks';

/** How far each of a task's assignees is. */
export function TaskProgress({ rows }: { rows: TaskAssigneeRecord[] }) {
  const { scale } = useScreen();
  // Rows are keyed by position, as an assignee record has no id of its own. The name is trimmed
  // first, so one made of blanks also becomes a dash.
  return (
    <View style={styles.rows}>
      <Text role="heading" style={[styles.title, { fontSize: scale(14) }]}>
        {t('STATUS_TASK_TEXT')}
      </Text>
      {rows.map((row, at) => (
        <FactText key={at} label={assigneeName(row).trim() || '-'} value={row.StatusRef?.status_name ?? '-'} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: 4 },
  title: { marginTop: 6, color: theme.main, fontWeight: '700' },
});
