/** For a text field: what stands in it is selected when it gets the focus, and goes with the first key. */
export const selectText = { selectTextOnFocus: true };
