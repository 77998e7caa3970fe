import { offerControls } from './browserDevice';
import { guardPage } from './page';
import type { NewerScripts } from './scriptUpdates';

let offered = false;
offerControls({
  /** Newer scripts are there for the next dashboard. */
  offerScripts: () => {
    offered = true;
  },
});

/** A page gets newer scripts when it is loaded again. */
export const fetchScripts = async (): Promise<NewerScripts | null> =>
  offered ? { install: async () => window.location.reload() } : null;

/** Asked when a part of this page can't be had: while the page itself can, a newer version has taken its place. */
export async function newerPage(): Promise<NewerScripts | null> {
  const { ok } = await fetch(window.location.href, { cache: 'no-store' }).catch(() => ({ ok: false }));
  const install = async () => {
    // There may be a form that is half written: the browser asks first, and only for this once.
    setTimeout(guardPage(), 1000);
    window.location.reload();
  };
  return ok ? { install } : null;
}
