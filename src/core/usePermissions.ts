import { useEffect, useState } from 'react';
import { askPermissions, fetchModulePermissions } from './requests';
import type { BaseAddress } from './settings';
import { useWhose } from './whose';

/** A permission that the server couldn't be asked for. */
interface Unasked {
  why: string;
  askAgain: () => void;
}

/** What a role may do; pending until the server has answered. */
export type Permission = 'pending' | 'granted' | 'missing' | Unasked;

interface Manner {
  base?: BaseAddress;
  onFailure?: (error: string) => void;
}

/** Asks when the screen opens; an error says why a question failed. What is left tells nothing of it. */
function useGranted(ask: (isOpen: () => boolean) => Promise<string[] | Error>) {
  const [granted, setGranted] = useState<string[] | Error>();
  const [turn, setTurn] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen, and when the user wants it
  useEffect(() => {
    let open = true;
    void ask(() => open).then((names) => open && setGranted(names));
    return () => {
      open = false;
    };
  }, [turn]);

  const askAgain = () => {
    setGranted(undefined);
    setTurn(turn + 1);
  };
  return {
    /** The state of a part that any one of these names opens. Names match only as the exact text. */
    of: (...names: string[]): Permission => {
      if (granted === undefined) return 'pending';
      if (granted instanceof Error) return { why: granted.message, askAgain };
      return names.some((name) => granted.includes(name)) ? 'granted' : 'missing';
    },
  };
}

/** What the user's role may do in a module. */
export function usePermissions(keyword: string, { base, onFailure }: Manner = {}) {
  const { institute_id, user_roles_id } = useWhose();
  return useGranted(async (isOpen) => {
    const answer = await askPermissions(keyword, institute_id, user_roles_id, base);
    if (answer.outcome === 'accepted') return answer.reply.permissionsArray ?? [];
    if (answer.outcome !== 'expired' && isOpen())
      onFailure?.(answer.outcome === 'failed' ? answer.error : answer.message);
    return new Error(answer.message);
  });
}

/** The same by the request function that tells the user when the question was refused or failed. */
export function useModulePermissions(keyword: string) {
  const { institute_id, user_roles_id } = useWhose();
  return useGranted(async (isOpen) => {
    const { success, data, Message } = await fetchModulePermissions(institute_id, keyword, user_roles_id, isOpen);
    return success ? (data ?? []) : new Error(Message);
  });
}
