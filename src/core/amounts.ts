/**
 * The whole number that an amount begins with: 1250.75 and "1250.75" both count as 1250. What begins with no digit is not
 * a number, and neither is any sum with it.
 */
export const wholeNumber = (amount: unknown) =>
  typeof amount === 'number' ? Math.trunc(amount) : Number.parseInt(String(amount), 10);

/** An amount as it is printed, "1,25,000.50"; "-" where there is none. */
export function amountText(amount: unknown, decimals = 2) {
  const text = Number.isNaN(amount) ? '' : String(amount ?? '').trim();
  const number = text ? Number(text) : Number.NaN;
  if (Number.isNaN(number)) return text || '-';
  return number.toLocaleString('en-IN', { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
}
