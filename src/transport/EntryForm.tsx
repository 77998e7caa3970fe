import { type ReactNode, useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import { firstFailing, save, useBusy } from '@/core/saving';
import type { Request } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import type { Choices } from '@/core/useChoices';
import { useWhose, type Whose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { alertStands } from '@/platform/alerts';
import type { PickedFile } from '@/platform/pickers';
import { ActionSheet } from '@/ui/ActionSheet';
import { AttachmentPreviewStrip, ButtonBar, photoButtons } from '@/ui/form/Attachments';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { DatePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { useAnew } from '@/ui/Tabs';

/** What has been entered, by the names under which the server takes it; "" where there is nothing yet. */
export type Entry = Record<string, string>;

interface EntryField {
  name: string;
  prompt: () => string;
  /** A text of one line, unless it is another. */
  as?: 'digits' | 'area' | 'day';
  /** Names to choose from, each with the value that is sent. */
  options?: Record<string, string>;
  /** A choice once made can only be changed. */
  firm?: boolean;
  longest?: number;
  shown?: (entry: Entry) => boolean;
}

/** What tells the entry of a vehicle, a driver and a route apart. */
export interface EntryKind {
  /** From top to bottom. */
  fields: EntryField[];
  /** What must be there, in the order in which it is asked for, and how. */
  required: [name: string, text: TextKey][];
  /** The form takes a picture of the papers. */
  papers?: boolean;
  /** Makes of an entry what follows from it. */
  settled?: (entry: Entry) => Entry;
  request: (entry: Entry, whose: Whose, papers?: PickedFile) => Request;
  saved: TextKey;
}

interface Props {
  kind: EntryKind;
  /** The vehicle, where the entry is about one. */
  vehicle?: Choices;
  /** What the screen knows beside what is typed. */
  known?: Entry;
  /** Something of that is still on its way: a press on the button waits for it. */
  preparing?: boolean;
  /** Stands under the vehicle. */
  children?: ReactNode;
}

export function EntryForm({ kind, vehicle, known, preparing, children }: Props) {
  const beginAnew = useAnew();
  const whose = useWhose();
  const [typed, setTyped] = useState<Entry>({});
  const papers = useAttachments({ quality: 0.5, keeps: 'none' });
  const [saving, run] = useBusy();
  const vehicle_id = String(vehicle?.filter.vehicle_id ?? '');
  const entry: Entry = {
    ...Object.fromEntries(kind.fields.map(({ name }) => [name, ''])),
    ...typed,
    ...known,
    vehicle_id,
  };
  const change = (name: string) => (value: string) => {
    const now = { ...entry, [name]: value };
    setTyped(kind.settled?.(now) ?? now);
  };

  const submit = () => {
    // A press may have waited for the driver in vain. Whoever has read so can still store the route without one.
    if (alertStands()) return;
    const missing = firstFailing(kind.required.map(([name, text]) => [!entry[name], t(text)]));
    if (missing) return showOkAlert(missing);
    void run(async () => {
      if (!(await save(kind.request(entry, whose, papers.parts(({ name }) => name)[0])))) return;
      ErrorAlert(t(kind.saved));
      beginAnew();
    });
  };

  return (
    <FormPage
      ButtonText={t('SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={saving}
      preparing={preparing || papers.preparing}
    >
      {vehicle && <CascadePickers choices={vehicle} optional />}
      {children}
      {kind.fields
        .filter(({ shown }) => shown?.(entry) ?? true)
        .map((field) => (
          <Control key={field.name} {...field} value={entry[field.name]!} onChange={change(field.name)} />
        ))}
      {kind.papers && <Papers papers={papers} />}
    </FormPage>
  );
}

interface ControlProps extends EntryField {
  value: string;
  onChange: (value: string) => void;
}

function Control({ prompt, as, options, firm, longest, value, onChange }: ControlProps) {
  const text = prompt();
  if (options) {
    const names = Object.keys(options);
    return (
      <FormDropdown
        options={names}
        defaultValue={text}
        value={names.find((name) => options[name] === value)}
        onSelect={(_, name) => onChange(options[name]!)}
        onClear={firm ? undefined : () => onChange('')}
      />
    );
  }
  if (as === 'day') return <DatePickerControl date={value} placeholder={text} min={null} onDateChange={onChange} />;
  const Input = as === 'area' ? TextInputArea : FormTextInput;
  return (
    <Input
      value={value}
      onChangeText={onChange}
      placeHolder={text}
      keybaordType={as === 'digits' ? 'number-pad' : undefined}
      maxLength={longest}
    />
  );
}

/** One picture, taken or chosen. */
function Papers({ papers }: { papers: ReturnType<typeof useAttachments> }) {
  const [asking, setAsking] = useState(false);
  const ways = photoButtons(papers);
  return (
    <>
      <ButtonBar buttons={[{ icon: 'paperclip', text: t('Choose_File_text'), onPress: () => setAsking(true) }]} />
      <AttachmentPreviewStrip {...papers} />
      <ActionSheet
        visible={asking}
        title={t('Choose_File_text')}
        entries={ways.map(({ text }) => text)}
        onChoose={(at) => ways[at]!.onPress()}
        onClose={() => setAsking(false)}
      />
    </>
  );
}
