import { StyleSheet, Text, View } from 'react-native';
import { t } from '@/i18n';
import { Fact } from '@/ui/Facts';
import { theme } from '@/ui/theme';
import { assigneeName, type TaskAssigneeRecord } from './tasks';

/** How far each of a task's assignees is. */
export const TaskProgress = ({ rows }: { rows: TaskAssigneeRecord[] }) => (
  <View>
    <Text style={styles.title} role="heading">
      {t('STATUS_TASK_TEXT')}
    </Text>
    {rows.map((row, at) => (
      <Fact key={at} label={assigneeName(row)} value={row.StatusRef?.status_name} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  title: { marginVertical: 6, textAlign: 'left', color: theme.main, fontSize: 16, fontWeight: '700' },
});
