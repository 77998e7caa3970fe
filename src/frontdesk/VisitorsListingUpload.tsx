/*
 * Enters a new visitor, or records the departure of one entered before; an item_id in the bag
 * decides which. For an existing visit the record is loaded first and becomes the form's entry,
 * and the entry then decides which time is asked for, how the request is sent and where the user
 * goes after it. Times stay in the picker's pattern while they are edited and are turned into the
 * server's form on sending. The purposes and visitor types to choose from come from the school's
 * master lists.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import type { Id } from '@/core/login';
import { needed } from '@/core/needed';
import { askPickList } from '@/core/pickList';
import { same } from '@/core/records';
import { firstFailing, save, useBusy } from '@/core/saving';
import { scenes, useScene } from '@/core/scenes';
import { bySuccess, withRows } from '@/core/server';
import { useAttachments } from '@/core/useAttachments';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { FactText } from '@/ui/Facts';
import { AttachmentNote, AttachmentPreviewStrip, ButtonBar, photoButtons } from '@/ui/form/Attachments';
import { DayTimePickerControl } from '@/ui/form/DatePickerControl';
import { FormDropdown } from '@/ui/form/Dropdown';
import { MandatoryNote } from '@/ui/form/Field';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput, TextInputArea } from '@/ui/form/FormTextInput';
import { Loaded } from '@/ui/Loaded';
import { PersonPhoto } from '@/ui/PersonPhoto';
import type { VisitorBag } from './scenes';
import { timeOf, timeSent, timeText } from './times';
import { photoAddress, type VisitorRecord } from './visitors';

type Props = VisitorBag & { item_id?: Id };

/** Enters a visitor, or the leaving of one who was entered before: then the form waits for what is known. */
export const VisitorsListingUpload = (bag: Props) =>
  bag.item_id === undefined ? <VisitorForm bag={bag} /> : <EditItem bag={bag} />;

/**
 * The form copies the entry into its state when it mounts, so it may mount only after the record
 * is there. A successful reply without data is refused too: the form would take the missing entry
 * for a new visitor.
 */
const EditItem = ({ bag }: { bag: Props }) => (
  <Loaded
    load={() =>
      needed({ path: `api/visitorlisting/${bag.item_id}`, accepts: (reply) => bySuccess(reply) && !!reply.data })
    }
    render={({ data }) => <VisitorForm bag={bag} entry={data} />}
  />
);

/** What the front desk may choose from. */
function useMasterList(path: string) {
  const { institute_id, academic_year_id } = useWhose();
  // The pick list comes whole and is given out as a single page. That way the dropdowns can read
  // from the paged list whether it is being asked for, has been read or has failed, and can ask
  // again.
  return usePagedList<any>(async () => {
    const list = { path: `api/frontdeskmasterdata/${path}/${institute_id}/${academic_year_id}`, accepts: withRows };
    const { rows, tell } = await askPickList({ ...list, tell: { refused: 'Error', failed: 'Error' } }, {});
    // Missing rows mean that the asking failed. An empty array is truthy, so a school without any
    // entries still counts as read.
    return rows ? { rows, pageCount: 1 } : { rows, why: 'Error', tell };
  }, undefined);
}

/** The field as it is typed, by its name at the server, and whether it must be filled. */
const TEXTS: [field: keyof VisitorRecord, label: TextKey, required: boolean, area?: boolean][] = [
  ['visitor_name', 'Visitor_Name', true],
  ['visitor_address', 'Visitor_Address', true, true],
  ['visitor_mobile_no', 'Visitor_Mobile_Number', true],
  ['visitor_vehicle_no', 'VEHICLE_NUMBER', false],
  ['visitor_reason', 'LeaveReason', true, true],
  ['visitor_meeting', 'MEETUP_PERSION', false],
];

/**
 * Holds what is typed and picked until it is sent. Without an entry it asks for the arrival and
 * adds a visit; with one it only shows the arrival, asks for the departure and changes the visit
 * under its id.
 */
function VisitorForm({ bag, entry }: { bag: Props; entry?: VisitorRecord }) {
  const scene = useScene();
  const { institute_id, academic_year_id } = useWhose();
  const purposes = useMasterList('fetchAllPurpose');
  const types = useMasterList('fetchAllVisitorType');
  // Just the ids are kept for the two pickers. The row to show is looked up in the list at each
  // render, as the list may come later than the entry.
  const [purpose_id, setPurpose] = useState(entry?.purpose_id);
  const [visitor_type_id, setType] = useState(entry?.visitor_type_id);
  // Every input needs a string, so null and absent values become empty texts. The entry is read at
  // the first render only; after that this state is what counts.
  const [texts, setTexts] = useState<Record<string, string>>(() =>
    Object.fromEntries(TEXTS.map(([field]) => [field, String(entry?.[field] ?? '')])),
  );
  // Taken once, so that the earliest time given to the pickers doesn't move on while the form is
  // filled in: opened at 09:05, it stays 09:05. PICKED is declared further down, which works
  // because this runs at render, when the module has been evaluated.
  const [opened] = useState(() => dayjs().format(PICKED));
  const [in_time, setInTime] = useState('');
  // A departure noted before is brought into the picker's pattern: 04:30 PM starts as the same day
  // with T16:30. One that can't be read starts empty and has to be picked.
  const [out_time, setOutTime] = useState(() => {
    const left = timeOf(entry?.out_time);
    return left.isValid() ? left.format(PICKED) : '';
  });
  const photo = useAttachments({ keeps: 'none' });
  const [busy, run] = useBusy();
  // Each row has the prompt's key, the column that names an option, the list, the chosen id and
  // its setter. The check before sending and the dropdowns both run through these rows; a further
  // picker also needs its id among the parts that are sent.
  const pickers = [
    ['SELECT_PURPOSE', 'purpose_name', purposes, purpose_id, setPurpose],
    ['SELECT_VISITOR_TYPE', 'visitor_type', types, visitor_type_id, setType],
  ] as const;

  const submit = () => {
    // Pairs of a failing condition and its message, in the order of the fields on the page, so the
    // topmost gap is told first. Comparing the id with null lets an id of 0 count as chosen. Of
    // the two times just one can be missing: the arrival for a new visit, the departure for an
    // existing one.
    const missing = firstFailing([
      ...pickers.map(([prompt, , , id]): [boolean, string] => [id == null, t(prompt)]),
      ...TEXTS.filter(([, , required]) => required).map(([field, label]): [boolean, string] => [
        !texts[field],
        `Please Enter ${t(label)}`,
      ]),
      [!entry && !in_time, `Please Select ${t('In_TIME')}`],
      [!!entry && !out_time, `Please Select ${t('OUT_TIME')}`],
    ]);
    if (missing) return showOkAlert(missing);
    void run(async () => {
      // The id and profile_image_old are undefined for a new visitor. The arrival of an existing
      // visit can't be edited, so it comes from the entry; the in_time state stays empty there. Of
      // the attachments just the first is sent.
      const parts = {
        id: bag.item_id,
        institute_id,
        purpose_id,
        visitor_type_id,
        visitor_name: texts.visitor_name,
        visitor_address: texts.visitor_address,
        visitor_mobile_no: texts.visitor_mobile_no,
        visitor_reason: texts.visitor_reason,
        visitor_meeting: texts.visitor_meeting,
        in_time: entry ? known(entry.in_time) : timeSent(in_time),
        out_time: timeSent(out_time),
        visitor_vehicle_no: texts.visitor_vehicle_no,
        uploadpath: 'visitor_images',
        academic_year_id,
        profile_image_old: entry && (entry.profile_image ?? ''),
        profile_image: photo.parts()[0],
      };
      const saved = await save(
        entry
          ? { path: `api/visitorlisting/${bag.item_id}`, method: 'PUT', parts }
          : { path: 'api/visitorlisting/add', parts },
      );
      // Nothing is reset after a failed save, so what was entered stays and can be sent again.
      if (!saved) return;
      if (!entry) return scene.rebuild();
      // The tabs pass their whole bag on to this form. With item_id still in it, their tab for a
      // new visitor would open this visit again.
      const { item_id, ...container } = bag;
      scenes.openAnew(scene, 'visitorsListing', { ...container, title: t('VISITORS_LSITING') });
    });
  };

  // A chosen purpose or type that the list no longer has shows as "-", but its id stays in the
  // state. It therefore passes the check and is sent again unless another is picked or it is
  // cleared.
  return (
    <FormPage
      ButtonText={t(entry ? 'UPDATENOW' : 'SUBMIT_BUTTON')}
      onPressSubmit={submit}
      saving={busy}
      preparing={photo.preparing}
    >
      {pickers.map(([prompt, name, list, id, choose]) => (
        <FormDropdown
          key={prompt}
          MandatorySign
          options={list.rows}
          defaultValue={t(prompt)}
          // What was chosen may have been deleted since: that is known once the list is there.
          value={id == null || !list.read ? undefined : (list.rows.find((row) => same(row.id, id)) ?? { [name]: '-' })}
          label={(row) => row[name]}
          loading={list.asking > 0}
          onRetry={list.failed && list.again}
          onSelect={(_, row) => choose(row.id)}
          onClear={() => choose(undefined)}
        />
      ))}
      {TEXTS.map(([field, label, required, area]) => {
        const Input = area ? TextInputArea : FormTextInput;
        return (
          <Input
            key={field}
            showStartText={required}
            value={texts[field]!}
            placeHolder={t(label)}
            onChangeText={(text) => setTexts({ ...texts, [field]: text })}
          />
        );
      })}
      {entry ? (
        <>
          <FactText label={t('In_TIME')} value={timeText(entry.in_time) ?? '-'} />
          <DayTimePickerControl
            MandatorySign
            date={out_time}
            placeholder={t('OUT_TIME')}
            min={opened}
            onDateChange={setOutTime}
          />
        </>
      ) : (
        <DayTimePickerControl
          MandatorySign
          date={in_time}
          placeholder={t('In_TIME')}
          min={opened}
          onDateChange={setInTime}
        />
      )}
      <ButtonBar buttons={photoButtons(photo)} />
      <AttachmentPreviewStrip {...photo} />
      {entry?.profile_image && <PersonPhoto address={photoAddress(entry)} style={styles.photo} />}
      <AttachmentNote Note={t('ATTACHMENT_NOTE2')} />
      <MandatoryNote />
    </FormPage>
  );
}

/** A picked time, as its field keeps it. */
const PICKED = 'YYYY-MM-DDTHH:mm';

/** The time of arrival goes back as it came, in the form that is sent. */
const known = (time?: string | null) => {
  // The way through the picker's pattern gives timeSent the same kind of text as a picked time. An
  // arrival of 09:15 AM becomes T09:15 and goes out as 09:15 AM; one that came as an instant goes
  // out in the device's local time, without its seconds.
  const read = timeOf(time);
  // An arrival that can't be read goes back untouched, so that noting the departure doesn't
  // replace it with an invalid date.
  return read.isValid() ? timeSent(read.format(PICKED)) : (time ?? '');
};

const styles = StyleSheet.create({
  photo: { width: 100, height: 100, borderRadius: 6 },
});
