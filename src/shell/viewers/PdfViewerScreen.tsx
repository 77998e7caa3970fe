import { StyleSheet, View } from 'react-native';
import { fileName } from '@/core/files';
import { keepDocument } from '@/core/keepDocument';
import { saveDocument } from '@/platform/downloads';
import { PdfView } from '@/platform/PdfView';
import { useTitleBar } from '@/ui/TitleBar';

/** One PDF document from the server, to read and to save. */
export default function PdfViewerScreen({ document }: { document: string }) {
  const save = () => keepDocument(() => saveDocument(document, fileName(document)));
  useTitleBar({ title: 'PdfViewer', right: [{ label: 'Save document', icon: 'paperclip', onPress: save }] });
  return (
    <View style={styles.page}>
      <PdfView address={document} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'black' } });
