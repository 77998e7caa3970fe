import { offerControls } from './browserDevice';

let page: string | null = null;
offerControls({
  /** The store lists a newer version from the next dashboard on. */
  offerVersion: (address: string) => {
    page = address;
  },
});

/** A page is always the version that its server has. */
export const newerInStore = async () => page;
