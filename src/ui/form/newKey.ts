let last = 0;

/**
 * The key of one among several entries of a form, any of which can be taken out. By its place, the next one would take over
 * its button, and with that the second tap of a double one.
 */
export function newKey() {
  last += 1;
  return last;
}
