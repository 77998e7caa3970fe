import { ScrollView, StyleSheet, Text } from 'react-native';
import { FileTiles } from '@/ui/FileTiles';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import type { AcademicDetailParams } from './AcademicItemDetailScreen';
import { filesOf } from './attachments';

/** The files and the description of a posted item, and nothing else. No door leads here at present. */
export default function AcademicAttachmentDetailScreen({ header, Attachments, Discription }: AcademicDetailParams) {
  useTitleBar({ title: header });
  return (
    <ScrollView contentContainerStyle={styles.body}>
      <FileTiles files={filesOf(header, Attachments)} />
      <Text style={styles.text}>{Discription}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  body: { padding: 12, gap: 12 },
  text: { color: theme.text, fontSize: 15, lineHeight: 22 },
});
