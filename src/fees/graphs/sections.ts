import { allOwnStreams, type ChoiceLists, pickLists } from '@/core/choices';
import { fullName, type Id } from '@/core/login';
import { tells } from '@/core/pickList';
import { byStatus } from '@/core/server';

declare module '@/core/pickList' {
  interface Place {
    fees_category_id?: Id;
    fees_head_id?: Id;
  }
}

const quietly = { base: 'API_BASE_LOCAL_URL', accepts: byStatus, tell: tells.nothing } as const;

/** The choices that lead to a section, in any shift. */
export const sectionChoices = {
  stream: allOwnStreams,
  class: { ...quietly, path: 'api/common/getClassNameUsingStreamId', form: ['institute_id', 'stream_id'] },
  section: { ...quietly, path: pickLists.batches.path, form: ['institute_id', 'class_id'] },
} satisfies ChoiceLists;

/** What a student is called in a graph. */
export const nameOf = (student: { first_name?: string; last_name?: string } | null | undefined) =>
  fullName(student?.first_name, student?.last_name) || '-';
