import { useEffect, useState } from 'react';
import type { Id } from './login';
import { askPermissions, fetchModulePermissions } from './requests';
import type { BaseAddress } from './settings';

/** Pending until the server has answered, and for good when it couldn't be asked. */
export type Permission = 'pending' | 'granted' | 'missing';

/** An empty list grants nothing; names match only as the exact text. */
const permissionIn = (granted: string[], ...names: string[]): Permission =>
  names.some((name) => granted.includes(name)) ? 'granted' : 'missing';

interface Question {
  keyword: string;
  Institute_ID?: Id;
  USER_ROLES_ID?: Id;
  base?: BaseAddress;
  onFailure?: (error: string) => void;
}

/** Asks once, when the screen opens; null stands for a question that failed. */
function useGranted(ask: () => Promise<string[] | null>) {
  const [granted, setGranted] = useState<string[] | null>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(() => {
    let open = true;
    void ask().then((names) => open && setGranted(names));
    return () => {
      open = false;
    };
  }, []);

  return {
    asking: granted === undefined,
    /** The state of a part that any one of these names opens. */
    of: (...names: string[]): Permission => (granted ? permissionIn(granted, ...names) : 'pending'),
  };
}

/** What the user's role may do in a module. */
export const usePermissions = ({ keyword, Institute_ID, USER_ROLES_ID, base, onFailure }: Question) =>
  useGranted(async () => {
    const answer = await askPermissions(keyword, Institute_ID, USER_ROLES_ID, base);
    if (answer.outcome !== 'failed') return answer.reply.permissionsArray ?? [];
    onFailure?.(answer.error);
    return null;
  });

/** The same for screens that tell when the question was refused or failed; then the role may do nothing. */
export const useModulePermissions = ({ keyword, Institute_ID, USER_ROLES_ID }: Question) =>
  useGranted(async () => (await fetchModulePermissions(Institute_ID, keyword, USER_ROLES_ID)).data ?? []);
