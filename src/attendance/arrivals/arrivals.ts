import type { Id } from '@/core/login';
import { save } from '@/core/saving';

const SERVICE = 'api/studentarrivaldeparture';

export const TYPES = ['Late Arrival', 'Early Departure'] as const;

/** A student who came late or left early, as it is filed. */
export interface ArrivalDepartureRecord {
  academic_year_id?: Id;
  institute_id?: Id;
  date: string;
  description: string;
  department_id?: Id;
  class_id?: Id;
  /** A scanned card names the student in a list. */
  student_id?: Id | (Id | undefined)[];
  time: string;
  type: (typeof TYPES)[number];
  /** The register number, and a phone number; both only from a scanned card. */
  grno?: string;
  mobile?: string;
  section_id?: Id;
  shift_id?: Id;
  userID?: Id;
  semester_id?: Id | null;
}

/** The same as the server lists it. */
export interface ListedArrival extends Pick<ArrivalDepartureRecord, 'type' | 'date' | 'time'> {
  id: Id;
  description?: string | null;
  student_details?: { first_name?: string; last_name?: string } | null;
}

export const addArrivalDeparture = (json: ArrivalDepartureRecord, timeout?: number) =>
  save({ path: `${SERVICE}/addStudentArrivalDeparture`, json, timeout }, { title: 'Message' });

export const deleteArrivalDeparture = ({ id }: ListedArrival) =>
  save({ path: `${SERVICE}/deleteStudentArrivalDeparture/${id}`, method: 'DELETE' });

export const LISTED = `${SERVICE}/fetchAllStudentArrivalDepartureWithinInstitute`;
