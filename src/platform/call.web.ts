/** A browser chooses the loudspeaker by itself. */
export function startCall(begin: () => void) {
  begin();
  return () => {};
}
