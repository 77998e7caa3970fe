import { pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { type Missing, type Place, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import type { Choice } from '@/core/useChoices';
import { type TextKey, t } from '@/i18n';
import { useAnew } from '@/ui/Tabs';
import { taughtSubjects } from './subjects';

/** What is said of each list that brings nothing to choose from. */
type Words = Partial<Record<'stream' | 'shift' | 'class' | 'section' | 'subject', Missing>>;

/** A list that doesn't come, told as a matter of the network. */
export const slow: Missing = { ...tells.all, ...tells.slow };

/** The chain of choices to one of the subjects that a teacher teaches. */
export const taughtChoices = (words: Words): ChoiceLists => {
  const list = (name: keyof Words) => ({ accepts: withRows, tell: { ...tells.all, ...words[name] } });
  return {
    stream: { ...pickLists.streams, ...list('stream') },
    shift: { ...pickLists.shifts, ...list('shift') },
    class: { ...pickLists.classes, form: ['stream_id', 'shift_id', 'institute_id'], ...list('class') },
    section: { ...pickLists.batches, ...list('section') },
    subject: { ...taughtSubjects, ...list('subject') },
  };
};

/** What asks for a choice that is still to be made. */
const FIRST: Partial<Record<string, TextKey>> = {
  stream: 'STREAMFIRST',
  shift: 'SHIFTFIRST',
  class: 'CLASSFIRST',
  section: 'SECTIONFIRST',
  subject: 'SUBJECTFIRST',
};

export const unchosen = ({ name, prompt }: Choice) => t(FIRST[name] ?? prompt);

/** What the server can be told of each thing that a teacher posts. */
export type PostPart = keyof Place | 'title' | 'description' | 'uploadpath' | 'submission_date';

/** What a teacher's forms have in common, for `PostForm`. */
export const useTeacherForm = () => ({ unchosen, empty: () => t('Insert_DESCRPTION'), onSent: useAnew() });
