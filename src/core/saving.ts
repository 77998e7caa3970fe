import { useRef, useState } from 'react';
import { showAlert } from '@/platform/alerts';
import { FAILED } from './requests';
import { type Reply, type Request, send, unlessRefused } from './server';

/**
 * Sends what a user has entered. Gives the reply when the server accepted it; anything else is told once, in the server's
 * words where it has any, and gives null: then the form keeps every entry.
 */
export async function save(request: Request): Promise<Reply | null> {
  const answer = await send({ accepts: unlessRefused, ...request });
  if (answer.outcome === 'accepted') return answer.reply;
  showAlert({ text: answer.reply?.message ?? FAILED });
  return null;
}

/** Runs one piece of work at a time: while it lasts, a second press does nothing. */
export function useBusy() {
  const [busy, setBusy] = useState(false);
  const working = useRef(false);
  const run = async (work: () => Promise<unknown>) => {
    if (working.current) return;
    working.current = true;
    setBusy(true);
    await work();
    working.current = false;
    setBusy(false);
  };
  return [busy, run] as const;
}

/** What a form has to say before it can be sent: the text of the first check that fails. */
export const firstFailing = (checks: [failed: boolean, text: string][]) => checks.find(([failed]) => failed)?.[1];
