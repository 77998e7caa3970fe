import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

/** A browser may not be let to read a document, or find that it is none. */
export type PdfFailure = 'unread' | 'none';

export interface PdfViewProps {
  address: string;
  onFail: (why: PdfFailure) => void;
}

/**
 * Shows a PDF document from the server, with its own paging and zoom. None is kept: what came wrong, or has changed since,
 * would show that way for ever.
 */
export const PdfView = ({ address }: PdfViewProps) => (
  <Pdf source={{ uri: address }} trustAllCerts={false} onError={() => {}} style={styles.view} />
);

const styles = StyleSheet.create({ view: { flex: 1, alignSelf: 'stretch', backgroundColor: 'black' } });
