import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { t } from '@/i18n';
import { MainButton } from './MainButton';
import { theme } from './theme';

interface Props {
  /** The rows that stand above it. Without any there is nothing to add to. */
  DataSet: unknown[];
  /** Further ones are on their way. */
  LoadingVal: boolean;
  onPressShowMore: () => void;
}

/** Asks for the next rows of a list that grows with its page. */
export const ShowMoreRow = ({ DataSet, LoadingVal, onPressShowMore }: Props) =>
  DataSet.length > 0 && (
    <View style={styles.row}>
      <MainButton text={t('SHOWMORE')} onPress={onPressShowMore} disabled={LoadingVal} />
      {LoadingVal && <ActivityIndicator size="large" color={theme.main} aria-label="Loading" />}
    </View>
  );

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 14 },
});
