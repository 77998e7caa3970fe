import { fileKind } from '@/core/files';
import { uploadUrl } from '@/core/settings';
import { kindOf } from './kinds';

export interface FileEntry {
  extension: string;
  /** The address to open. */
  file: string;
}

/** The files of an item as its list handed them on: addresses, or, for lesson plans, names in the server's folder. */
export function filesOf(header: string | undefined, attachments: string[] | string | null | undefined): FileEntry[] {
  const lesson = kindOf(header) === 'LessonHeader';
  return [attachments ?? []]
    .flat()
    .filter(Boolean)
    .map((name) => ({
      extension: fileKind(name),
      file: lesson ? uploadUrl('lesson_planning_attachment', name) : name,
    }));
}
