import type { ReactNode } from 'react';
import { type save, useBusy } from '@/core/saving';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { SwipeRow } from './SwipeRow';
import { theme } from './theme';

interface Props {
  /** Whose row it is, or what. */
  about: string;
  /** Asks the server to delete it. */
  remove: () => ReturnType<typeof save>;
  /** The row is gone, or may be. */
  onDeleted: () => void;
  children: ReactNode;
}

/** A row that is pulled aside to be deleted. What the server says of it is told. */
export function DeletableRow({ about, remove, onDeleted, children }: Props) {
  const [deleting, run] = useBusy();
  const onPress = () =>
    run(async () => {
      const reply = await remove();
      if (reply === null) return;
      if (reply?.message) showAlert({ text: reply.message });
      onDeleted();
    });
  return (
    <SwipeRow
      about={about}
      busy={deleting}
      actions={[{ text: t('Delete'), icon: 'trash-2', colour: theme.danger, onPress }]}
    >
      {children}
    </SwipeRow>
  );
}
