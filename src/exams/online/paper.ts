import JSON5 from 'json5';
import { withoutTags } from '@/core/htmlTags';
import type { Id } from '@/core/login';

/** One possible answer, or the place for one. Whatever else the server says of it goes back as it came. */
export interface ExamAnswerOptionRecord {
  /** Its text; where the student writes, what they have written. */
  answer_options: string;
  status: '' | true;
  [field: string]: unknown;
}

/** A question as the server sends it. */
export interface ExamQuestionRecord {
  id: Id;
  question_description: string;
  question_type_id: number | string;
  marks: unknown;
  /** Each is a record, written as a program would write it. */
  answer_option: string[];
}

/** A question with its answers, as they are handed in. */
export interface ExamAttemptQuestion {
  q_id: Id;
  question_description: string;
  question_type: number | string;
  marks: unknown;
  answers: ExamAnswerOptionRecord[];
}

export interface ExamAttemptRecord {
  academic_year_id?: Id;
  exam_id: Id;
  exam_question_id?: Id;
  institute_id?: Id;
  student_id?: Id;
  totalexammarks: unknown;
  questions: ExamAttemptQuestion[];
}

export interface ExamPaper {
  questions: ExamAttemptQuestion[];
  /** How each option was written, with its pictures. It is shown so, and handed in without its tags. */
  written: string[][];
}

export type AnswerControl = 'one' | 'several' | 'long' | 'short';

const CONTROLS: Record<string, AnswerControl> = { 1: 'one', 2: 'several', 3: 'one', 4: 'one', 5: 'long', 6: 'short' };

/** How a question is answered. One of another type is only read. */
export const controlOf = ({ question_type }: ExamAttemptQuestion): AnswerControl | undefined => CONTROLS[question_type];

/** JSON has no such number: it would be handed in as nothing. */
function refuseEndless(_key: string, value: unknown) {
  if (typeof value === 'number' && !Number.isFinite(value)) throw new SyntaxError(`${value} is no number`);
  return value;
}

/** Reads the text of an option as data; throws where it is anything but a record with a text. */
export function readOption(text: string): Record<string, unknown> & { answer_options: string } {
  const option = typeof text === 'string' && JSON5.parse(text, refuseEndless);
  if (typeof option?.answer_options !== 'string') throw new SyntaxError(`No answer: ${text}`);
  return option;
}

/**
 * Makes the paper out of the server's questions; throws where one of them can't be read. Which answer is right is for the
 * server alone, and only goes back where it is asked for.
 */
export function paperOf(rows: ExamQuestionRecord[], solved = false): ExamPaper {
  const read = rows.map((row) => ({ row, options: (row.answer_option ?? []).map(readOption) }));
  return {
    questions: read.map(({ row, options }) => ({
      q_id: row.id,
      question_description: row.question_description,
      question_type: row.question_type_id,
      marks: row.marks,
      answers: options.map((option) => {
        const { is_answer, ...rest } = option;
        return {
          ...(solved ? option : rest),
          answer_options: withoutTags(option.answer_options).replace(/\n/g, ''),
          status: '',
        };
      }),
    })),
    written: read.map(({ options }) => options.map((option) => option.answer_options)),
  };
}

/** Gives a question's options new marks. They are told apart by their place: two may have the same text. */
const mark = (question: ExamAttemptQuestion, marked: (was: boolean, at: number) => boolean): ExamAttemptQuestion => ({
  ...question,
  answers: question.answers.map((option, at) => ({ ...option, status: marked(!!option.status, at) || '' })),
});

/** Chooses one option alone; choosing it again leaves none. */
export const Assignanswers = (question: ExamAttemptQuestion, chosen: number) =>
  mark(question, (was, at) => at === chosen && !was);

/** Ticks an option, or takes its tick away. */
export const CheckBox = (question: ExamAttemptQuestion, ticked: number) =>
  mark(question, (was, at) => (at === ticked ? !was : was));

/** Puts what the student has written in the place of an option's text. */
export const writeAnswer = (question: ExamAttemptQuestion, place: number, text: string): ExamAttemptQuestion => ({
  ...question,
  answers: question.answers.map((option, at) =>
    at === place ? { ...option, answer_options: text, status: true } : option,
  ),
});

export const isAnswered = ({ answers }: ExamAttemptQuestion) => answers.some(({ status }) => status);
