import type { WebPageProps } from './WebPage';

export type { WebPageProps } from './WebPage';

/** A page with scripts works as in a window of its own, but can't lead the client to another address. */
const WORKING = 'allow-scripts allow-forms allow-popups allow-modals allow-downloads allow-same-origin';

/** A page without scripts counts as the client's own: a browser leads no keyboard into a frame of somebody else's. */
const READ = 'allow-same-origin';

/**
 * A text that runs scripts comes as a data address: it belongs to no site, so it can't read what the client keeps.
 * The addresses in it count from the client's, as elsewhere.
 */
const asAddress = (html: string) =>
  `data:text/html;charset=utf-8,${encodeURIComponent(html.replace('<head>', `<head><base href="${window.location.origin}">`))}`;

/** Shows a web page in a frame of its own. */
export function WebPage({ title, scripts = false, html, address }: WebPageProps) {
  const page = scripts && html !== undefined ? asAddress(html) : address;
  return (
    <iframe
      title={title}
      sandbox={scripts ? WORKING : READ}
      {...(page === undefined ? { srcDoc: html } : { src: page })}
      style={{ flex: 1, border: 0, background: 'white' }}
    />
  );
}
