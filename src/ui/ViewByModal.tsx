/*
 * Lists in a popup the people who have seen an item, one row for each entry of `UsersList`. It
 * holds no state of its own: the caller decides through `visible` whether it shows, and
 * `dismissModal` is handed to the popup as its close action. The rows are keyed by their position.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { shownName } from '@/core/login';
import type { ViewCountRecord } from '@/core/requests';
import { t } from '@/i18n';
import { Popup } from './Popup';
import { theme } from './theme';
import { useScreen } from './useScreen';

interface Props {
  visible: boolean;
  dismissModal: () => void;
  UsersList: ViewCountRecord['tempArr'];
}

/** Who has seen an item. */
export function ViewByModal({ visible, dismissModal, UsersList }: Props) {
  const { scale } = useScreen();
  // Shared by the label and the name of a row, so that both grow alike with the screen.
  const size = { fontSize: scale(14) };
  return (
    <Popup visible={visible} title={t('View_BY')} onClose={dismissModal} firm style={{ height: scale(350) }}>
      <FlatList
        data={UsersList}
        keyExtractor={(_, index) => String(index)}
        renderItem={({ item: { UsersRef } }) => (
          <View style={styles.row}>
            <Text style={[styles.label, size]}>{`${t('INFO_FEE_NAME')} : `}</Text>
            <Text style={[styles.name, size]}>{shownName(UsersRef?.firstname, UsersRef?.lastname)}</Text>
          </View>
        )}
      />
    </Popup>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', padding: 12, borderBottomWidth: 1, borderBottomColor: 'lightgray' },
  label: { color: 'black', fontWeight: '500' },
  name: { flex: 1, color: theme.main, fontWeight: '500' },
});
