/** Steps between the guide lines of a chart. */
const STEPS = 10;

/**
 * The values of a chart's guide lines, upwards: round steps, 0 among them, that reach every value. One that is missing
 * counts for nothing.
 */
export function guidesOf(values: number[]) {
  const known = values.filter(Number.isFinite);
  const [least, most] = [Math.min(0, ...known), Math.max(0, ...known)];
  const step = (most - least || STEPS) / STEPS;
  const unit = 10 ** Math.floor(Math.log10(step));
  // Nobody counts half students.
  const whole = known.every(Number.isInteger);
  const round = [1, 2, 2.5, 5, 10]
    .map((times) => times * unit)
    .find((one) => one >= step && (!whole || Number.isInteger(one)))!;
  const below = Math.ceil(-least / round);
  const above = least < 0 || (whole && most && most < STEPS) ? Math.ceil(most / round) : STEPS;
  return Array.from({ length: below + above + 1 }, (_, at) => Number(((at - below) * round).toPrecision(6)));
}
