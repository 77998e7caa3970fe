import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { type Choice, type ChoiceLists, pickLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { fillMarks } from '@/core/marks';
import { notificationTemplate } from '@/core/notificationText';
import { type Tell, tellWords } from '@/core/pickList';
import { scenes } from '@/core/scenes';
import { byStatus } from '@/core/server';
import { type TextKey, t } from '@/i18n';
import type { Draft } from './PostForm';

/** What a teacher's tab screen hands to its form. */
export interface TeacherFormProps {
  Institute_ID?: Id;
  EmployeeId?: Id;
  academic_year_id?: Id;
  userid?: Id;
  USER_ROLES_ID?: Id;
  Language_CODE?: string;
  /** The teacher's name, which the class reads in its notification. */
  Name?: string;
}

/** The words for each list that brings nothing to choose from. */
type Words = Partial<Record<'stream' | 'shift' | 'class' | 'section' | 'subject', Tell>>;

const silent = tellWords(null, null);

/** A list that doesn't come, told as a matter of the network. */
export const tellSlow: Tell = (answer) => {
  if (answer.outcome === 'failed') ErrorAlert(t('NETWORKSLOW_TEXT'));
};

/** The chain of choices to one of the subjects that a teacher teaches. */
export const taughtChoices = (words: Words): ChoiceLists => {
  const list = (name: keyof Words) => ({ accepts: byStatus, tell: words[name] ?? silent });
  return {
    stream: { ...pickLists.streams, ...list('stream') },
    shift: { ...pickLists.shifts, ...list('shift') },
    class: { ...pickLists.classes, form: ['stream_id', 'shift_id', 'institute_id'], ...list('class') },
    section: { ...pickLists.batches, ...list('section') },
    subject: { ...pickLists.taughtSubjects, ...list('subject') },
  };
};

const FIRST: Partial<Record<string, TextKey>> = {
  stream: 'STREAMFIRST',
  shift: 'SHIFTFIRST',
  class: 'CLASSFIRST',
  section: 'SECTIONFIRST',
  subject: 'SUBJECTFIRST',
};

/** What a teacher's forms have in common, for `PostForm`. */
export const teacherForm = ({ EmployeeId, Institute_ID, academic_year_id }: TeacherFormProps) => ({
  place: { employee_id: EmployeeId, institute_id: Institute_ID, academic_year_id },
  unchosen: ({ name, prompt }: Choice) => t(FIRST[name] ?? prompt),
  empty: () => t('Insert_DESCRPTION'),
  // The tab screen is built anew, on its form.
  onSent: scenes.rebuild,
});

/** The institute's notification for what a form posts, with its marks filled; empty while there is none. */
export function useNotificationText(keyword: string, { Institute_ID, Language_CODE, Name }: TeacherFormProps) {
  const [template, setTemplate] = useState('');
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked when the form opens
  useEffect(() => {
    void notificationTemplate(keyword, Institute_ID, Language_CODE).then(setTemplate);
  }, []);
  return ({ title, subject, date }: Draft, more: Record<string, string> = {}) =>
    fillMarks(template, {
      '#####': Name,
      '@@@@@': title,
      '%%%%%': subject,
      '###': date || dayjs().format('YYYY-MM-DD'),
      ...more,
    });
}
