import dayjs from 'dayjs';
import duration from 'dayjs/plugin/duration';
import type { Id } from '@/core/login';

dayjs.extend(duration);

export interface OnlineExamRecord {
  id: Id;
  exam_name: string;
  exam_format: string;
  start_date_time: string;
  created_at?: string;
  end_date_time: string;
  exam_duration: string;
  total_marks: number | string;
  pass_percentage: number | string;
  /** 1 when students may see that it is published. */
  publish_manually: number | string;
  exam_questions_id: Id;
}

/** What the start screen is told of an exam. */
export interface ExamBag {
  title: string;
  examname: string;
  /** When it starts and ends, as it is shown. */
  starttime: string;
  endtime: string;
  academic_year_id?: Id;
  duration: string;
  totalmarks: number | string;
  Exam_ID: Id;
  std_id?: Id;
  Institute_ID?: Id;
  exam_questions_id: Id;
}

/** For how long after its start an exam can be begun, in seconds. */
const OPEN_FOR = 30 * 60;

/** Whether an exam may be begun at this moment. */
export function isOpen({ start_date_time }: Pick<OnlineExamRecord, 'start_date_time'>, now = dayjs()) {
  const since = now.unix() - dayjs(start_date_time || null).unix();
  return since > 0 && since < OPEN_FOR;
}

const CLOCK = /^([-+])?(?:(\d+)[. ])?(\d+):(\d+)(?::(\d+)(?:\.\d*)?)?$/;

/** How long an exam lasts, in whole seconds: as hours:minutes:seconds, as an ISO duration, or in milliseconds. */
export function secondsOf(text: unknown) {
  const words = String(text ?? '').trim();
  const [, sign, days = 0, hours = 0, minutes = 0, seconds = 0] = CLOCK.exec(words) ?? [];
  const clock = ((Number(days) * 24 + Number(hours)) * 60 + Number(minutes)) * 60 + Number(seconds);
  const length = clock || (/^[-+]?P/.test(words) ? dayjs.duration(words).asSeconds() : Number(words) / 1000);
  return sign === '-' ? 0 : Math.max(0, Math.floor(length)) || 0;
}
