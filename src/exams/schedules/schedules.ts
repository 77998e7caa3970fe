/*
 * Types only: the shape of exam schedules and of what the timetable screen is given. A schedule
 * holds its group and its papers, and `ExamTimetableBag` carries the same kind of paper records
 * under `TimeTableArray`.
 */
import type { Id } from '@/core/login';

type Marks = string | number | null;

/** One paper of an exam. */
export interface ExamScheduleItemRecord {
  SubjectsRef?: { subject_name?: string } | null;
  max_marks?: Marks;
  min_marks?: Marks;
  start_date?: string | null;
  end_date?: string | null;
}

/** The papers that a group of classes sits, and when. */
export interface ExamScheduleRecord {
  id?: Id;
  ExamGroupRef?: {
    group_name?: string;
    exam_name?: string | null;
    exam_max_marks?: Marks;
    exam_min_marks?: Marks;
    ClassRef?: { class_name?: string } | null;
    ExamGroupItemsRef?: { SectionRef?: { section_name?: string } | null }[];
  } | null;
  ExamScheduleItemsRef?: ExamScheduleItemRecord[];
}

/**
 * Only `title` is required; whoever reads the name or the papers has to allow for their absence.
 */
export interface ExamTimetableBag {
  title: string;
  GroupName?: string;
  TimeTableArray?: ExamScheduleItemRecord[];
}
