import { watched } from '@/platform/watched';
import type { Id } from './login';

/** One child of a signed-in parent. The chosen one is kept whole under device key `sibling`. */
export interface SiblingRecord {
  id: Id;
  user_id: Id;
  first_name?: string;
  last_name?: string;
  stream_id?: Id;
  class_id?: Id;
  section_id?: Id;
  semester_id?: Id;
  shift_id?: Id;
  academic_id?: Id;
  register_number?: string;
  mobile_no?: string;
}

/**
 * The child that was chosen on this page's own dashboard. The tabs of a browser share the device key, which may name the
 * other child by now.
 */
export const chosenChild = watched<SiblingRecord | null>(null);
