const UNITS = ['', 'K', 'M', 'B', 'T'];

/** A count in few letters: 999, 1K, 1.5K, 2.5M. Now and then the server sends it as text. */
export function countText(sent: number | string | undefined): string {
  const count = Number.parseFloat(String(sent));
  if (Number.isNaN(count)) return '';
  const unit = Math.min(Math.max(Math.floor(Math.log10(Math.max(count, 1)) / 3), 0), UNITS.length - 1);
  return unit === 0 ? String(count) : `${Math.round((count / 1000 ** unit) * 10) / 10}${UNITS[unit]}`;
}
