/** Shows a PDF document from the server as the browser does. */
export const PdfView = ({ address }: { address: string }) => (
  <iframe src={address} title="PDF" style={{ flex: 1, border: 0 }} />
);
