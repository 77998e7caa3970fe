import { useEffect, useState } from 'react';
import type { Id } from './login';
import { askPermissions, fetchModulePermissions } from './requests';
import type { BaseAddress } from './settings';

/** Pending until the server has answered, and for good when it couldn't be asked. */
export type Permission = 'pending' | 'granted' | 'missing';

/** A list that is absent or empty grants nothing; names match only as the exact text. */
export const permissionIn = (granted: string[] | undefined, ...names: string[]): Permission =>
  names.some((name) => granted?.includes(name)) ? 'granted' : 'missing';

interface Question {
  keyword: string;
  Institute_ID?: Id;
  USER_ROLES_ID?: Id;
  base?: BaseAddress;
  onFailure?: (error: string) => void;
}

/** Asks once, when the screen opens, what the user's role may do in a module; gives the state of each permission name. */
export function usePermissions({ keyword, Institute_ID, USER_ROLES_ID, base, onFailure }: Question) {
  const [granted, setGranted] = useState<string[] | undefined>();
  const [state, setState] = useState<'asking' | 'answered' | 'failed'>('asking');

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(() => {
    let open = true;
    void askPermissions(keyword, Institute_ID, USER_ROLES_ID, base).then((answer) => {
      if (!open) return;
      if (answer.outcome === 'failed') onFailure?.(answer.error);
      else setGranted(answer.reply.permissionsArray);
      setState(answer.outcome === 'failed' ? 'failed' : 'answered');
    });
    return () => {
      open = false;
    };
  }, []);

  return {
    asking: state === 'asking',
    /** The state of a part that any one of these names opens. */
    of: (...names: string[]): Permission => (state === 'answered' ? permissionIn(granted, ...names) : 'pending'),
  };
}

/** The same for screens that tell when the question was refused or failed; then the role may do nothing. */
export function useModulePermissions({ keyword, Institute_ID, USER_ROLES_ID }: Question) {
  const [granted, setGranted] = useState<string[] | undefined>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(() => {
    let open = true;
    void fetchModulePermissions(Institute_ID, keyword, USER_ROLES_ID).then(
      ({ data }) => open && setGranted(data ?? []),
    );
    return () => {
      open = false;
    };
  }, []);

  return { of: (...names: string[]): Permission => (granted ? permissionIn(granted, ...names) : 'pending') };
}
