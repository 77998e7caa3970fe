import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';
import type { PdfViewProps } from './PdfView';

/**
 * Shows a PDF document from the server as the browser does, but only once it is known for one: a web page in its place could
 * lead the client away.
 */
export function PdfView({ address, onFail }: PdfViewProps) {
  const [file, setFile] = useState<string>();
  const fail = useEffectEvent(onFail);
  useEffect(() => {
    // Browsers of most phones show no documents within a page.
    if (!navigator.pdfViewerEnabled) return fail('unread');
    const closing = new AbortController();
    const { signal } = closing;
    let own = '';
    const read = async () => {
      const bytes = await (await fetch(address, { signal })).blob();
      const start = await bytes.slice(0, 5).text();
      if (signal.aborted) return;
      if (start !== '%PDF-') return fail('none');
      own = URL.createObjectURL(new Blob([bytes], { type: 'application/pdf' }));
      setFile(own);
    };
    read().catch(() => signal.aborted || fail('unread'));
    return () => {
      closing.abort();
      URL.revokeObjectURL(own);
    };
  }, [address]);
  return file ? (
    <iframe src={file} title="PDF" style={{ flex: 1, border: 0 }} />
  ) : (
    <ActivityIndicator size="large" color="white" style={styles.waiting} />
  );
}

const styles = StyleSheet.create({ waiting: { flex: 1 } });
