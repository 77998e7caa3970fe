/** Cuts off what sticks out of a view. */
export const clip = { overflow: 'hidden' } as const;
