/** Whether the first version comes after the second, number by number: 1.10 after 1.9. */
export function isNewer(one: string, other: string) {
  const [a, b] = [one, other].map((version) => version.split('.').map(Number)) as [number[], number[]];
  const at = a.findIndex((part, place) => part !== (b[place] ?? 0));
  return at >= 0 && a[at]! > (b[at] ?? 0);
}
