import type { DeviceKey } from './deviceKeys';

/** Phones read keys and write from right to left by themselves. */
export const startPage = () => {};

/** A phone has no page that could be loaded anew. */
export const guardPage = () => () => {};

export const reloadPage = (_atOnce?: boolean) => {};

/** What a phone opens outside the client can't reach into it. */
export const isOwnPage = (_address: string) => false;

/** Nobody else writes what a phone keeps for the client. */
export const watchKey = (_key: DeviceKey, _look: (text: string | null) => void) => {};
