import { useRef, useState } from 'react';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { pressed } from '@/platform/taps';
import { watched } from '@/platform/watched';
import { isOne } from './records';
import { FAILED, type Reply, type Request, send, taken } from './server';

interface Manner {
  /** The title of the alert after a refusal; a failure is then titled "Error". */
  title?: string;
  /** What stands before the server's words. */
  before?: string;
  /** What is said where the server gives no words. */
  text?: string;
  /** What is added where nobody knows whether something was saved. */
  lost?: string;
  /** Whether anybody still waits for what was to be opened; otherwise nothing is told. */
  isWanted?: () => boolean;
}

/**
 * Asks what has to be known before something can be saved or opened. Gives the reply when the server accepted the request;
 * anything else is told once, in the server's words where it has any, and gives null, or undefined where nobody knows
 * whether the server did what it was asked to do.
 */
export async function lookUp(request: Request, manner: Manner = {}): Promise<Reply | null | undefined> {
  const { title, before = '', text, lost, isWanted = () => true } = manner;
  const answer = await send({ accepts: taken, ...request });
  if (answer.outcome === 'accepted') return answer.reply;
  const { reply, message } = answer;
  const words = reply?.message ? before + reply.message : (text ?? message);
  const warning = answer.lost && lost;
  if (answer.outcome !== 'expired' && isWanted())
    showAlert({
      title: title && answer.outcome === 'failed' ? 'Error' : title,
      text: warning ? `${words}\n\n${warning}` : words,
      cancelable: !warning, // whoever still taps on SUBMIT would close it unread, and send the same again
    });
  return answer.lost ? undefined : null;
}

let begun = 0;

/** Saves are numbered as they begin. `kept` is the last one that ended without a refusal: it may have been stored. */
export const saves = { begun: () => begun, kept: watched(0) };

/** How long a finger may go on tapping. */
const TAPS = 400;
let resting: ReturnType<typeof setTimeout> | undefined;
/** How many other buttons have been pressed since: whoever does that means the next press. */
let others = 0;
pressed.subscribe(() => {
  others += 1;
});

/** Once something was accepted, its button rests for a moment: one more tap doesn't mean another save. */
export function rest() {
  clearTimeout(resting);
  others = 0;
  resting = setTimeout(() => {
    resting = undefined;
  }, TAPS);
}
export const isResting = () => resting !== undefined && others === 0;
/** The same for the button of a form. Some forms draw theirs anew after a save: then its own press is that of another. */
export const formRests = () => resting !== undefined && others < 2;

/** Sends what a user has entered. The same holds; without a reply the form keeps every entry. */
export async function save(request: Request, manner?: Manner) {
  begun += 1;
  const number = begun;
  const reply = await lookUp(request, { lost: t('ANSWER_LOST'), ...manner });
  if (reply !== null) saves.kept.set(number);
  if (reply) rest();
  return reply;
}

/**
 * The number after the last one of a series; its first is 1. Asked anew before each save, so that no two records get the
 * same. Null when it can't be had: the user has been told why, and nothing may be saved.
 */
export async function nextNumber(request: Request, field: string, manner?: Manner): Promise<number | null> {
  const reply = await lookUp({ beforeSave: true, ...request }, manner);
  if (!reply) return null;
  const { success, data } = reply;
  // Where there is no record yet, some answers say so with a null, others leave it out.
  const first = data === null || data === 'null' || (data === undefined && isOne(success));
  const last = first ? null : data?.[field];
  if (last === null) return 1;
  const next = Number.parseInt(last, 10) + 1;
  if (next) return next;
  if (manner?.isWanted?.() ?? true) showAlert({ title: manner?.title, text: manner?.text ?? FAILED });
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
