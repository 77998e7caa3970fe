import { useState } from 'react';
import { type Draft, PostForm } from '@/academics/posts/PostForm';
import { type PostPart, useTeacherForm } from '@/academics/posts/teacherForm';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import type { PickedBy } from '@/core/attachments';
import { save } from '@/core/saving';
import { useAttachments } from '@/core/useAttachments';
import type { Choice } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { Attachments } from '@/ui/form/Attachments';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { type OlderTextKey, t } from '../texts';
import { formChoices } from './choices';

interface Props {
  path: string;
  /** Where the server keeps the files. */
  folder: string;
  /** The parts of the request in their order; the files follow them. */
  parts: readonly (PostPart | 'syllabus_instructions' | 'weightage')[];
  /** The part that each file is. */
  file?: string;
  title:
    | 'HOMEWORK_TITLE_TEXT'
    | 'CLASSWORK_TITLE_TEXT'
    | 'STUDY_MATERIAL_TITLE_TEXT'
    | 'SYLLABUS_TITLE_TEXT'
    | 'ASSIGNMENT_TITLE_TEXT';
  sending: Parameters<typeof PostForm>[0]['sending'];
  done: OlderTextKey;
  /** There is a day to hand it in. */
  dated?: boolean;
  untitled?: () => string;
  empty?: () => string;
  unchosen?: (choice: Choice) => string;
  /** What a description that was never given is sent as. */
  nothing?: string;
  /** Crops what the camera takes. */
  crop?: boolean;
  /** One small file at most; called when another takes its place. */
  single?: (source: PickedBy) => void;
  /** Says that it has been posted; an alert unless given. */
  tell?: (text: string) => void;
  /** Asks for a weight, which stays for the next one. */
  weighted?: boolean;
}

/** A teacher posts something to one class and subject. */
export function UploadForm(props: Props) {
  const {
    path,
    folder,
    parts,
    file = 'attachments',
    done,
    dated,
    nothing = '',
    crop,
    single,
    tell = ErrorAlert,
  } = props;
  const { title, sending, untitled, weighted } = props;
  const [weightage, setWeightage] = useState('');
  const whose = useWhose();
  const { onSent, ...shared } = useTeacherForm();
  const files = useAttachments({
    quality: 0.5,
    crop,
    ...(single && { keeps: 'none', smallDocuments: true, onAdd: single }),
  });
  const send = ({ ids, title, description, date }: Draft) => {
    const known = {
      ...whose,
      ...ids,
      department_id: ids.stream_id,
      title,
      description: description || nothing,
      syllabus_instructions: description || nothing,
      uploadpath: folder,
      submission_date: date,
      weightage,
    };
    return save({
      path,
      parts: { ...Object.fromEntries(parts.map((name) => [name, known[name]])), [file]: files.parts() },
    });
  };
  return (
    <PostForm
      {...shared}
      unchosen={props.unchosen ?? shared.unchosen}
      empty={props.empty ?? shared.empty}
      choices={formChoices}
      title={title}
      sending={sending}
      untitled={untitled}
      firstDate={dated ? '' : undefined}
      more={
        weighted
          ? {
              view: (
                <FormTextInput
                  value={weightage}
                  onChangeText={setWeightage}
                  placeHolder={t('ASSIGNMENT_WEIGHTAGE_TEXT')}
                />
              ),
              check: [!weightage, t('INSERTWEIGHTAGE')],
            }
          : undefined
      }
      alert={showOkAlert}
      attached={files.count > 0}
      preparing={files.preparing}
      attachments={<Attachments files={files} />}
      send={send}
      onSent={() => {
        tell(t(done));
        if (weighted) files.clear();
        else onSent();
      }}
    />
  );
}
