type FieldEvent = { currentTarget: HTMLInputElement };

/** The text of the field that a press is just entering. */
let entered: string | null = null;

/**
 * For a text field: what stands in it is selected when it gets the focus, and goes with the first key. The usual way selects
 * by a timer, and whoever types at once is faster: what was typed so far would be selected, and lost.
 */
export const selectText = {
  onMouseDown: ({ currentTarget: field }: FieldEvent) => {
    entered = document.activeElement === field ? null : field.value;
  },
  /** With neither a press nor a field before it, the focus comes back from a dialog or another window, to a text half written. */
  onFocus: ({ currentTarget: field, relatedTarget: before }: FieldEvent & { relatedTarget: Element | null }) => {
    if (before || entered !== null) field.select();
  },
  /** The press that brought the focus has put the cursor into the text. One that was drawn over some of it means that. */
  onClick: ({ currentTarget: field }: FieldEvent) => {
    if (field.value === entered && field.selectionStart === field.selectionEnd) field.select();
    entered = null;
  },
} as object;
