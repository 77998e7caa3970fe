import { useState } from 'react';
import { type Answer, type Request, send } from '@/core/server';
import { useLatest } from '@/core/useLatest';

/** Asks for a report. What came of it stays for as long as the choices are those that it was asked for. */
export function useReport<Report>(request: Request, read: (answer: Answer) => Report) {
  const [held, setHeld] = useState<{ of: string; report: Report }>();
  const [asking, setAsking] = useState(false);
  const latest = useLatest();
  const of = JSON.stringify(request.form);
  return {
    report: held?.of === of ? held.report : undefined,
    asking,
    ask: () => {
      setHeld(undefined);
      setAsking(true);
      void latest(
        () => send(request),
        (answer) => {
          setAsking(false);
          setHeld({ of, report: read(answer) });
        },
      );
    },
  };
}
