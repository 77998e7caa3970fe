import type { Permission } from '@/core/usePermissions';
import { useTitleBar } from './TitleBar';

/** The title bar of an administrator's list: its plus opens the form, for a role that may post. */
export function useAddButton(
  { title, role }: { title: string; role?: string },
  mayCreate: Permission,
  open: () => void,
) {
  const add = { label: 'Add', icon: 'plus', onPress: () => mayCreate === 'granted' && open() } as const;
  useTitleBar({ title, right: role === 'SCH_ADMIN' ? [add] : [] });
}
