import { useState } from 'react';
import type { About } from '@/core/choices';
import { ButtonItem, PickerField, type PickerLooks } from './PickerField';
import { TickDialog } from './TickDialog';

interface Props<Row> extends PickerLooks {
  /** Undefined until they are there. */
  options?: Row[];
  /** The chosen rows, in the order of ticking. */
  value?: Row[];
  /** "Done" waits for a tick. */
  needed?: boolean;
  label: (row: Row) => string;
  /** What the field says of them; their labels unless given. */
  summary?: (rows: Row[]) => string;
  /** What the list shows beside a name. */
  about?: (row: Row) => About;
  onSelect: (rows: Row[]) => void;
}

/** A field that opens a list to tick several rows in. It can't be opened before it has rows. */
export function TickField<Row>({ options, value = [], needed, label, summary, about, onSelect, ...looks }: Props<Row>) {
  const [open, setOpen] = useState(false);
  const chosen = value.length ? (summary?.(value) ?? value.map(label).join(', ')) : undefined;
  // What has a line for each row may take more room, but not the whole form.
  const lines = chosen?.includes('\n') ? 10 : 4;
  return (
    <>
      <PickerField {...looks} value={chosen} onOpen={() => setOpen(true)} disabled={!options?.length} options={options}>
        <ButtonItem buttonItemName={chosen ?? ''} lines={lines} />
      </PickerField>
      <TickDialog
        visible={open}
        title={looks.defaultValue}
        rows={options ?? []}
        label={label}
        about={about}
        chosen={value}
        needed={needed}
        onDone={onSelect}
        onClose={() => setOpen(false)}
      />
    </>
  );
}
