import { useState } from 'react';
import type { PagedList } from '@/core/usePagedList';
import type { Permission } from '@/core/usePermissions';
import { useTitleBar } from './TitleBar';
import { useFresh } from './useFresh';
import { useReturn } from './useReturn';

/** The plus in the bar of an administrator's list: it opens the form, for a role that may post. */
export function useAddButton(
  { role }: { role?: string },
  mayCreate: Permission,
  open: () => void,
  list: PagedList<any>,
) {
  const [adding, setAdding] = useState(false);
  useReturn(() => setAdding(false));
  // Behind an opened row it keeps its place, whatever is saved there.
  useFresh(!adding, list.start);
  const add = () => {
    if (mayCreate !== 'granted') return;
    setAdding(true);
    open();
  };
  useTitleBar({ right: role === 'SCH_ADMIN' ? [{ label: 'Add', icon: 'plus', onPress: add }] : [] });
}
