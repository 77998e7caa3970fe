import { offerControls } from './browserDevice';

let offered = false;
offerControls({
  /** Newer scripts are there for the next dashboard. */
  offerScripts: () => {
    offered = true;
  },
});

/** A page gets newer scripts when it is loaded again. */
export const fetchScripts = async (): Promise<{ install: () => Promise<void> } | null> =>
  offered ? { install: async () => window.location.reload() } : null;
