import { FlatList, Modal, Pressable, StyleSheet, Text, View } from 'react-native';
import type { ViewCountRecord } from '@/core/requests';
import { t } from '@/i18n';
import { Icon } from './Icon';
import { theme } from './theme';
import { useScreen } from './useScreen';

interface Props {
  visible: boolean;
  dismissModal: () => void;
  UsersList: ViewCountRecord['tempArr'];
}

/** Who has seen an item. Only its close button closes it. */
export function ViewByModal({ visible, dismissModal, UsersList }: Props) {
  const { scale } = useScreen();
  const size = { fontSize: scale(14) };
  return (
    <Modal transparent visible={visible} animationType="slide" onRequestClose={() => {}}>
      <View style={styles.veil}>
        <View style={[styles.card, { width: scale(300), height: scale(350) }]} role="dialog" aria-label={t('View_BY')}>
          <View style={[styles.strip, { height: scale(50) }]}>
            <Text style={[styles.title, { fontSize: scale(16) }]}>{t('View_BY')}</Text>
            <Pressable onPress={dismissModal} role="button" aria-label="Close" hitSlop={12}>
              <Icon name="x" color="white" />
            </Pressable>
          </View>
          <FlatList
            data={UsersList}
            keyExtractor={(_, index) => String(index)}
            renderItem={({ item: { UsersRef } }) => (
              <View style={styles.row}>
                <Text style={[styles.label, size]}>{`${t('INFO_FEE_NAME')} : `}</Text>
                <Text style={[styles.name, size]}>{`${UsersRef.firstname} ${UsersRef.lastname}`}</Text>
              </View>
            )}
          />
        </View>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  veil: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,0.4)' },
  card: { borderRadius: 10, backgroundColor: 'white', overflow: 'hidden' },
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    backgroundColor: theme.main,
  },
  title: { color: 'white', fontWeight: '700' },
  row: { flexDirection: 'row', padding: 12, borderBottomWidth: 1, borderBottomColor: 'lightgray' },
  label: { color: 'black', fontWeight: '500' },
  name: { flex: 1, color: theme.main, fontWeight: '500' },
});
