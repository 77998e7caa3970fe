import type { View } from 'react-native';

/** Lets wait what lies under an overlay, which stands beside it in the page: neither keys nor a screen reader get there. */
export function cover(overlay: View | null) {
  const node = overlay as unknown as HTMLElement | null;
  const under = [...(node?.parentElement?.children ?? [])].filter(
    (other): other is HTMLElement => other instanceof HTMLElement && other !== node && !other.inert,
  );
  const focused = document.activeElement as HTMLElement | null;
  for (const one of under) one.inert = true;
  return () => {
    for (const one of under) one.inert = false;
    if (document.activeElement === document.body) focused?.focus({ preventScroll: true });
  };
}
