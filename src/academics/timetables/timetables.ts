import type { TileScenes } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { pagination } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { byStatus, bySuccess, FAILED, type Fields, type Request, send } from '@/core/server';
import type { TimetableDayRecord } from '@/core/timetable';
import type { Page } from '@/core/usePagedList';
import type { Whose } from '@/core/whose';

/** The week of one section. */
export interface TimetableRecord {
  id: Id;
  name: string;
  section_id: Id;
  /** Empty where a class isn't taught in semesters. */
  semester_id?: Id | null;
  InstitutionDetailsRef?: { name: string };
  DepartmentsRef?: { department_name: string };
  ShiftRef?: { shift_name: string };
  ClassRef?: { class_name: string };
  SemesterRef?: { semester_name: string };
  SectionRef?: { section_name: string };
  view_subject_teacher?: TimetableDayRecord[] | null;
}

/** What the scenes of timetables are handed. */
export type TimetableBag = TileScenes['timeTableManagement'];

/** The same for the days of one timetable, which a list hands over. */
export interface ChosenTimetable extends Omit<TimetableBag, 'classID'> {
  id?: Id;
  Data?: TimetableDayRecord[] | null;
  /** A teacher's list hands over all classes in which the teacher teaches. */
  classID?: Id | Id[];
}

export type TimetableViewerType = NonNullable<TimetableBag['types']>;

/** Who looks at timetables, as the scenes are told by `types`. */
export const VIEWER = { teacher: 0, student: 1, administrator: 2, principal: 3 } as const;

/**
 * All that a request finds, or one page of it where the request names a page. The server refuses where it finds nothing:
 * then there are no rows, whatever else the reply holds. A later page was promised by the first, so its refusal is a failure.
 */
export async function askFound<Row>(request: Request, page = 0): Promise<Page<Row>> {
  const { accepts = bySuccess } = request;
  const answer = await send({ ...request, accepts: byStatus });
  const found = answer.outcome === 'accepted' && accepts(answer.reply);
  if (answer.outcome !== 'accepted' || (!found && page > 1))
    return { rows: null, why: answer.outcome === 'failed' ? answer.message : FAILED };
  const { data, pagination: counted } = answer.reply;
  return { rows: found ? recordsIn([data].flat()) : [], pageCount: (page && counted?.pageCount) || 1 };
}

const school = ({ academic_year_id, institute_id }: Whose) => ({ academic_year_id, institute_id });
const section = ({ class_id, section_id }: Whose) => ({ class_id, section_id });
/** Whose class isn't taught in semesters names none, not even an empty one. */
const semester = ({ semester_id }: Whose) => ({ semester_id: semester_id || undefined });

const OF_TEACHER = 'api/schooleTimeTable/getTeacherTimeTable';
const OF_VIEWER = 'api/schooleTimeTable/mobile';

/** What a teacher has been given to teach: a row for each subject in each section. */
export const subjectsOfTeacher = (whose: Whose): Request => ({
  path: 'api/schooleTimeTable/getTeacherSubjectAllocation',
  form: { ...school(whose), employee_id: whose.employee_id },
  accepts: byStatus,
});

/** Which of a teacher's timetables are asked for. */
interface Wanted {
  class_id?: Id | Id[];
  section_id?: Id | Id[];
  id?: Id;
}

export function timetablesOfTeacher(whose: Whose, { class_id, section_id, id }: Wanted, pages = 1): Request {
  const { academic_year_id, departments, employee_id, institute_id, user_id, stream_id, role } = whose;
  const query = {
    academic_year: academic_year_id,
    department_id: departments,
    employee_id,
    institute_id,
    users_id: user_id,
  };
  return {
    path: OF_TEACHER,
    json: {
      query: { pagination: pagination(pages), query, search: '' },
      academic_year_id,
      class_id,
      institute_id,
      id,
      section_id,
      stream_id,
      userId: employee_id,
      userRole: role,
    },
  };
}

/** What the other viewers name besides their school. */
const NAMED: Record<Exclude<TimetableViewerType, 0>, (whose: Whose) => Fields> = {
  [VIEWER.student]: (whose) => ({
    ...section(whose),
    student_id: whose.student_id,
    users_id: whose.user_id,
    ...semester(whose),
  }),
  [VIEWER.administrator]: ({ user_id }) => ({ users_id: user_id }),
  [VIEWER.principal]: ({ user_id, departments }) => ({ users_id: user_id, department_id: departments }),
};

export const timetablesOfViewer = (types: keyof typeof NAMED, whose: Whose): Request => ({
  path: OF_VIEWER,
  json: { ...school(whose), ...NAMED[types](whose) },
});

/** The one timetable of a student's own section. */
export const timetableOfSection = (whose: Whose): Request => ({
  path: 'api/schooladmindashboard/getStudentTimetableWithinInstitute',
  form: { ...school(whose), ...section(whose), ...semester(whose) },
  accepts: byStatus,
});

/** What the earlier list asks for. */
export const earlier = {
  ofTeacher: (whose: Whose): Request => ({
    path: OF_TEACHER,
    form: { ...school(whose), stream_id: whose.stream_id, userId: whose.employee_id },
  }),
  ofStudent: (whose: Whose): Request => ({ path: OF_VIEWER, form: school(whose), accepts: byStatus }),
  ofInstitute: (whose: Whose): Request => ({ path: 'api/schooleTimeTable/timeTableList', form: school(whose) }),
};
