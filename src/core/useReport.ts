import { useRef, useState } from 'react';
import { showAlert } from '@/platform/alerts';
import { ErrorAlert } from './alerts';
import { bySuccessOrRows, FAILED, type Reply, type Request, send } from './server';
import { useLatest } from './useLatest';

interface Manner {
  /** Sends it, where it takes more than one question. */
  by?: typeof send;
  /** The title of the alert after the server's refusal, and what runs when its button is pressed. */
  title?: string;
  onRefusal?: () => void;
}

/**
 * Asks for a report. What came of it stays for as long as the choices are those that it was asked for. One that is refused
 * or fails says so, and leaves nothing standing.
 */
export function useReport<Report>(
  request: Request,
  read: (reply: Reply) => Report,
  { by = send, title, onRefusal }: Manner = {},
) {
  const [held, setHeld] = useState<{ of: string; report?: Report; why?: string }>();
  const [asking, setAsking] = useState(false);
  const latest = useLatest();
  /** The question that is on its way: a second press doesn't ask it once more. */
  const asked = useRef<string | null>(null);
  const of = JSON.stringify(request.form ?? request.json);
  const { report, why } = held?.of === of ? held : {};
  return {
    report,
    /** The same, whatever has been chosen since: for a report that names what it is of. */
    last: held?.report,
    /** What the server said against a question that takes no alert. */
    why,
    asking,
    ask: () => {
      if (asked.current === of) return;
      asked.current = of;
      setHeld(undefined);
      setAsking(true);
      void latest(
        () => by({ accepts: bySuccessOrRows, ...request }),
        (answer) => {
          asked.current = null;
          setAsking(false);
          if (answer.outcome === 'accepted') setHeld({ of, report: read(answer.reply) });
          else if (request.quiet && answer.outcome === 'refused') setHeld({ of, why: answer.message });
          else if (answer.outcome === 'refused') ErrorAlert(answer.message, onRefusal, title);
          else if (answer.outcome === 'failed') showAlert({ text: answer.error });
        },
      ).catch((error) => {
        console.error(error);
        showAlert({ text: FAILED }); // a reply that can't be made sense of
      });
    },
  };
}
