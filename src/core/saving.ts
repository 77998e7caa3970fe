import { useRef, useState } from 'react';
import { showAlert } from '@/platform/alerts';
import { loginExpired } from './expiredLogin';
import { FAILED, isOne, type Reply, type Request, send, unlessRefused } from './server';

interface Manner {
  /** The title of the alert after a refusal; a failure is then titled "Error". */
  title?: string;
  /** What stands before the server's words. */
  before?: string;
  /** What is said where the server gives no words. */
  text?: string;
  /** For a question that saves nothing: whether anybody still waits for the answer. Otherwise nothing is told. */
  isWanted?: () => boolean;
}

/**
 * Sends what a user has entered. Gives the reply when the server accepted it; anything else is told once, in the server's
 * words where it has any, and gives null: then the form keeps every entry.
 */
export async function save(
  request: Request,
  { title, before = '', text = FAILED, isWanted = () => true }: Manner = {},
): Promise<Reply | null> {
  const answer = await send({ accepts: unlessRefused, ...request });
  if (answer.outcome === 'accepted') return answer.reply;
  if (!loginExpired(answer.reply) && isWanted())
    showAlert({
      title: title && answer.outcome === 'failed' ? 'Error' : title,
      text: answer.reply?.message ? before + answer.reply.message : text,
    });
  return null;
}

/**
 * The number after the last one of a series; its first is 1. Asked anew before each save, so that no two records get the
 * same. Null when it can't be had: the user has been told why, and nothing may be saved.
 */
export async function nextNumber(request: Request, field: string, manner?: Manner): Promise<number | null> {
  const reply = await save(request, manner);
  if (!reply) return null;
  const { success, data } = reply;
  // Where there is no record yet, some answers say so with a null, others leave it out.
  const first = data === null || data === 'null' || (data === undefined && isOne(success));
  const last = first ? null : data?.[field];
  if (last === null) return 1;
  const next = Number.parseInt(last, 10) + 1;
  if (next) return next;
  showAlert({ title: manner?.title, text: manner?.text ?? FAILED });
  return null;
}

/** Runs one piece of work at a time: while it lasts, a second press does nothing. Work that breaks off is told as failed. */
export function useBusy() {
  const [busy, setBusy] = useState(false);
  const working = useRef(false);
  const run = async (work: () => Promise<unknown>) => {
    if (working.current) return;
    working.current = true;
    setBusy(true);
    await work().catch((error) => {
      console.error(error);
      showAlert({ text: FAILED });
    });
    working.current = false;
    setBusy(false);
  };
  return [busy, run] as const;
}

/** What a form has to say before it can be sent: the text of the first check that fails. */
export const firstFailing = (checks: [failed: boolean, text: string][]) => checks.find(([failed]) => failed)?.[1];
