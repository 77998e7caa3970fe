/*
 * Shows one PDF by its address, with a title bar button that saves it. The PDF view reports a
 * failure into state, and that state decides whether the document or one of two notices stands on
 * the page.
 */
import { useState } from 'react';
import { Linking, StyleSheet, View } from 'react-native';
import { fileName } from '@/core/files';
import { keepDocument } from '@/core/keepDocument';
import { t } from '@/i18n';
import { saveDocument } from '@/platform/downloads';
import { type PdfFailure, PdfView } from '@/platform/PdfView';
import { RetryNotice, SceneNotice } from '@/ui/SceneNotice';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { useToEdge } from '@/ui/toEdge';

/** One PDF document from the server, to read and to save. */
export default function PdfViewerScreen({ document }: { document: string }) {
  // Called here and not in the JSX, because the returns for a failure would skip the hook and
  // change the order of hooks between renders.
  const toEdge = useToEdge();
  const [failure, setFailure] = useState<PdfFailure>();
  const save = () => keepDocument(() => saveDocument(document, fileName(document)));
  useTitleBar({ title: 'PdfViewer', right: [{ label: 'Save document', icon: theme.saveIcon, onPress: save }] });
  // This failure alone hands the address to the system to open.
  if (failure === 'unread')
    return (
      <SceneNotice
        icon="file-text"
        text={fileName(document)}
        button={t('OPEN_DOCUMENT')}
        onPress={() => void Linking.openURL(document)}
      />
    );
  // Clearing the failure mounts a new PdfView, which is the second try.
  if (failure) return <RetryNotice why={t('NO_PDF_DOCUMENT')} again={() => setFailure(undefined)} />;
  return (
    <View style={[styles.page, toEdge]}>
      <PdfView address={document} onFail={setFailure} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'black' } });
