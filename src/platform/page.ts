/** Phones read keys and write from right to left by themselves. */
export const startPage = () => {};

/** A phone has no page that could be loaded anew. */
export const guardPage = () => () => {};
