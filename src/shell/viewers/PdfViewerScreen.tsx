import { StyleSheet, View } from 'react-native';
import { fileName } from '@/core/files';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { PdfView } from '@/platform/PdfView';
import { mayStore, saveDocument } from '@/platform/saving';
import { useTitleBar } from '@/ui/TitleBar';

/** One PDF document from the server, to read and to save. */
export default function PdfViewerScreen({ document }: { document: string }) {
  const save = async () => {
    if (!(await mayStore())) {
      return showAlert({
        title: 'Permission Denied!',
        text: 'You need to give storage permission to download the file',
      });
    }
    try {
      const path = await saveDocument(document, fileName(document));
      if (path) showAlert({ title: 'The file saved to ', text: path });
    } catch {
      showAlert({ text: t('SOMTHINGWRONG') });
    }
  };
  useTitleBar({ title: 'PdfViewer', right: [{ label: 'Save document', icon: 'paperclip', onPress: save }] });
  return (
    <View style={styles.page}>
      <PdfView address={document} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'black' } });
