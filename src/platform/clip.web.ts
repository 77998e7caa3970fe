/** Cuts off what sticks out of a view. A browser would still scroll what is merely hidden, to show what has the focus. */
export const clip = { overflow: 'clip' } as unknown as { overflow: 'hidden' };
