import { filesIn } from './items';
import { kindOf } from './kinds';

/** The addresses of an item's files as its list handed them on; those of lesson plans may be names in the server's folder. */
export function filesOf(header: string | undefined, attachments: string[] | string | null | undefined): string[] {
  const names = [attachments ?? []].flat().filter(Boolean);
  return kindOf(header) === 'LessonHeader' ? filesIn('lesson_planning_attachment', { attachments: names }) : names;
}
