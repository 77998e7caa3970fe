/** A browser does it by itself, and in step with the finger. */
export const useStaying = () => ({
  scrolls: {},
  stays: (_left: number) => ({ zIndex: 1, position: 'sticky', left: 0 }) as object,
});
