/** Phones read keys and write from right to left by themselves. */
export const startPage = () => {};
