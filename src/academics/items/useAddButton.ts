import type { SceneParams } from '@/core/scenes';
import type { Permission } from '@/core/usePermissions';
import { useTitleBar } from '@/ui/TitleBar';

/** The title bar of an administrator's list: its plus opens the form, for a role that may post. */
export function useAddButton({ title, role }: SceneParams['admLessons'], mayCreate: Permission, open: () => void) {
  const add = { label: 'Add', icon: 'plus', onPress: () => mayCreate === 'granted' && open() } as const;
  useTitleBar({ title, right: role === 'SCH_ADMIN' ? [add] : [] });
}
