/** A browser has no encrypted store: records stay whole in the page's own storage. */
export const split = async (_key: string, text: string) => text;
export const join = async (_key: string, text: string | null) => text;
export const forget = async (_key: string) => {};
