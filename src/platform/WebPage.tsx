import { WebView } from 'react-native-webview';

export type WebPageProps = {
  /** What the page is, for people who hear the screen. */
  title: string;
  /** Lets the page run scripts. Never for a page that is made of what people typed. */
  scripts?: boolean;
} & ({ html: string; address?: undefined } | { address: string; html?: undefined });

/** Shows a web page: a text that the client has made, or what lies at an address. */
export const WebPage = ({ title, scripts = false, html, address }: WebPageProps) => (
  <WebView
    source={address === undefined ? { html } : { uri: address }}
    javaScriptEnabled={scripts}
    dataDetectorTypes="none"
    aria-label={title}
  />
);
