import { useRef, useState } from 'react';
import { useScene } from '@/core/scenes';
import { type Reply, send } from '@/core/server';
import { useWhose } from '@/core/whose';
import { showAlert } from '@/platform/alerts';

const UNCHECKED = 'Error while Checking Reference No.';

function tell({ message }: Reply) {
  if (message === UNCHECKED) showAlert({ title: 'Erro Occured!', text: `${message} Try Again` });
  else showAlert({ text: 'Circular Reference No. already exists.' });
}

/** The reference number of a new circular. The server is asked whether it is still free; one that is taken is emptied. */
export function useReferenceNo() {
  const { isOpen } = useScene();
  const { academic_year_id, institute_id } = useWhose();
  const [number, setNumber] = useState('');
  const asked = useRef<{ number: string; free: Promise<boolean> }>(undefined);

  const ask = async (circular_reference_no: string) => {
    const answer = await send({
      beforeSave: true,
      path: 'api/circular/checkRefNo',
      form: { academic_year_id, circular_reference_no, institute_id },
    });
    if (answer.outcome === 'accepted') return true;
    asked.current = undefined;
    if (answer.outcome === 'failed') return true; // nobody knows: the server decides when the circular comes
    if (answer.outcome === 'expired') return false;
    setNumber((now) => (now === circular_reference_no ? '' : now));
    if (isOpen()) tell(answer.reply); // leaving the form leaves the field, which asks
    return false;
  };
  /** Asks once for each number, also when the same question is still on its way. */
  const isFree = () => {
    if (asked.current?.number !== number) asked.current = { number, free: ask(number) };
    return asked.current.free;
  };

  return {
    number,
    type: setNumber,
    leave: () => void (number && isFree()),
    isFree,
    /** Once the circular has been sent, nobody knows any longer whether its number is free. */
    forget: () => {
      asked.current = undefined;
    },
  };
}
