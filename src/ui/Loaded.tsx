import { type ReactElement, useEffect, useState } from 'react';
import { useLatest } from '@/core/useLatest';
import { RetryNotice } from './SceneNotice';
import { Awaited } from './status';

interface Props<Parts> {
  /** Asked when the screen opens, and again when the user wants it because something didn't come. */
  load: () => Promise<Parts>;
  render: (parts: Parts) => ReactElement;
}

/** A screen that can't be drawn before all that it is made of is there. */
export function Loaded<Parts>({ load, render }: Props<Parts>) {
  const [got, setGot] = useState<{ parts: Parts } | Error>();
  const latest = useLatest();
  const ask = () => {
    setGot(undefined);
    void latest(
      () =>
        load().then(
          (parts) => ({ parts }),
          (error: Error) => error,
        ),
      setGot,
    );
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each opening of the screen
  useEffect(ask, []);
  if (!got) return <Awaited />;
  return got instanceof Error ? <RetryNotice why={got.message} again={ask} /> : render(got.parts);
}
