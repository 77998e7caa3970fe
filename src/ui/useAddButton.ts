import type { Permission } from '@/core/usePermissions';
import { useTitleBar } from './TitleBar';

/** The plus in the bar of an administrator's list: it opens the form, for a role that may post. */
export function useAddButton({ role }: { role?: string }, mayCreate: Permission, open: () => void) {
  const add = { label: 'Add', icon: 'plus', onPress: () => mayCreate === 'granted' && open() } as const;
  useTitleBar({ right: role === 'SCH_ADMIN' ? [add] : [] });
}
