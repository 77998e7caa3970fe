/** Guide lines of a chart, above its floor. */
export const STEPS = 10;

/** The value of the highest guide line: round steps that reach every value. One that is missing counts for nothing. */
export function topOf(values: number[]) {
  const step = (Math.max(0, ...values.filter(Number.isFinite)) || STEPS) / STEPS;
  const unit = 10 ** Math.floor(Math.log10(step));
  return STEPS * unit * [1, 2, 2.5, 5, 10].find((times) => times * unit >= step)!;
}
