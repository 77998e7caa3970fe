import { StyleSheet } from 'react-native';
import Pdf from 'react-native-pdf';

/** Shows a PDF document from the server, with its own paging and zoom. */
export const PdfView = ({ address }: { address: string }) => (
  <Pdf source={{ uri: address, cache: true }} trustAllCerts={false} onError={() => {}} style={styles.view} />
);

const styles = StyleSheet.create({ view: { flex: 1, alignSelf: 'stretch', backgroundColor: 'black' } });
