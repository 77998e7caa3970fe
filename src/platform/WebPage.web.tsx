import type { WebPageProps } from './WebPage';

export type { WebPageProps } from './WebPage';

/** A page with scripts works as in a window of its own, but can't lead the client to another address. */
const WORKING = 'allow-scripts allow-forms allow-popups allow-same-origin';

/** A page without scripts counts as the client's own: a browser leads no keyboard into a frame of somebody else's. */
const READ = 'allow-same-origin';

/** Shows a web page in a frame of its own. */
export function WebPage({ title, scripts = false, html, address }: WebPageProps) {
  // A text that runs scripts comes as a data address: it belongs to no site, so it can't read what the client keeps.
  const page = scripts && html !== undefined ? `data:text/html;charset=utf-8,${encodeURIComponent(html)}` : address;
  return (
    <iframe
      title={title}
      sandbox={scripts ? WORKING : READ}
      {...(page === undefined ? { srcDoc: html } : { src: page })}
      style={{ flex: 1, border: 0, background: 'white' }}
    />
  );
}
