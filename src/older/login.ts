import type { Id } from '@/core/login';
import { readRecord } from '@/platform/deviceKeys';

export type OlderRole = 'SCH_TEACHER' | 'SCH_STUDENT' | 'SCH_PRINCIPAL';

/** The accepted reply of a sign-in, kept whole under device key `data`. */
export interface LoginDataV1 {
  success: number | string;
  message?: string;
  data: {
    id: Id;
    firstname?: string;
    lastname?: string;
    email?: string;
    address?: string;
    profile_image?: string;
    default_language?: string;
    userRoles?: { roles?: OlderRole };
    employee_id?: Id;
    institute_id?: Id;
    academic_id?: Id;
    department_id?: Id;
    class_id?: Id;
    section_id?: Id;
    students_id?: Id;
    instituteRef?: { name?: string; logo?: string; phone?: string };
  };
}

/** The login that the device keeps. One with a token pair belongs to the current client, and is none here. */
export async function readLogin(): Promise<LoginDataV1 | null> {
  const login = await readRecord<LoginDataV1 & { accessToken?: string }>('data');
  return login?.data?.id != null && !login.accessToken ? login : null;
}
