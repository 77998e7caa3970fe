const AMOUNT = /^[-+]?(\d+\.?\d*|\.\d+)$/;

/** An amount that somebody typed, read whole or not at all: "1,000" must not count as 1. */
export const typedAmount = (text: string) => (AMOUNT.test(text.trim()) ? Number(text) : Number.NaN);

/** What the customer gets back, below 0 where too little was given; empty where that can't be told. */
export function balanceOf(tendered: string, charge: string) {
  const balance = typedAmount(tendered) - typedAmount(charge);
  return Number.isNaN(balance) ? '' : String(Number(balance.toFixed(2)));
}
