import { Linking } from 'react-native';
import { WebView } from 'react-native-webview';

export type WebPageProps = {
  /** What the page is, for people who hear the screen. */
  title: string;
  /** Lets the page run scripts. Never for a page that is made of what people typed. */
  scripts?: boolean;
} & ({ html: string; address?: undefined } | { address: string; html?: undefined });

/** What a web view shows itself. Any other address belongs to another app, as a bank's. */
const OWN = /^(https?|about|data|blob):/i;

/** The web view would ask whether there is such an app, and an iPhone denies that of all that a build doesn't list. */
function shows({ url }: { url: string }) {
  if (OWN.test(url)) return true;
  Linking.openURL(url).catch(() => {}); // there is none
  return false;
}

/** Shows a web page: a text that the client has made, or what lies at an address. */
export const WebPage = ({ title, scripts = false, html, address }: WebPageProps) => (
  <WebView
    source={address === undefined ? { html } : { uri: address }}
    javaScriptEnabled={scripts}
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={shows}
    dataDetectorTypes="none"
    aria-label={title}
  />
);
