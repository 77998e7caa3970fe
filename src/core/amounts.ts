/**
 * The whole number that an amount begins with: 1250.75 and "1250.75" both count as 1250. What begins with no digit is not
 * a number, and neither is any sum with it.
 */
export const wholeNumber = (amount: unknown) =>
  typeof amount === 'number' ? Math.trunc(amount) : Number.parseInt(String(amount), 10);

/** The same as it is added up: what is missing counts as nothing. */
export const counted = (amount: unknown) => wholeNumber(amount) || 0;

/** The decimal number that an amount begins with; 0 where there is none. */
export const decimal = (amount: unknown) => Number.parseFloat(String(amount)) || 0;

/** What amounts come to, without the noise of their last places. */
export const sumOf = (amounts: unknown[]) =>
  Number(amounts.reduce((sum: number, amount) => sum + decimal(amount), 0).toFixed(2));

/** An amount as it is printed, "1,25,000.50"; "-" where there is none. */
export function amountText(amount: unknown, decimals = 2) {
  const text = Number.isNaN(amount) ? '' : String(amount ?? '').trim();
  const number = text ? Number(text) : Number.NaN;
  if (Number.isNaN(number)) return text || '-';
  return number.toLocaleString('en-IN', { minimumFractionDigits: decimals, maximumFractionDigits: decimals });
}
