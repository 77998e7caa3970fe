/*
 * Types a student record: only the id is required, several numbers may come as text or number, and
 * class, semester and section names sit in nullable objects.
 */
import type { Id } from '@/core/login';

type Text = string | number | null;

/** A student as the office keeps them. */
export interface StudentRecord {
  id: Id;
  first_name?: string;
  last_name?: string;
  roll_number?: Text;
  register_number?: Text;
  email_id?: string | null;
  mobile_no?: Text;
  permanent_address?: string | null;
  student_image?: string | null;
  ClassRef?: { class_name?: string } | null;
  SemesterRef?: { semester_name?: string } | null;
  SectionRef?: { section_name?: string } | null;
}
