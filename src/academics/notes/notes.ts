import { pagination, staffQuery } from '@/core/pages';
import type { ChoiceFilter } from '@/core/useChoices';
import type { Whose } from '@/core/whose';
import { type AcademicItemRecord, listedFiles } from '../posts/items';

/** The server calls study material "notes". */
export const path = 'api/notes';
export const keyword = 'NOTES';

/** An item is files, or a link to a video. */
export const noteDetails = (row: AcademicItemRecord) => ({
  Attachments: listedFiles(row),
  attachType: row.type,
  youtubeurl: row.url,
  urlName: row.urlname,
});

/** The question for a page of what a teacher has posted; what isn't chosen travels as null. */
export const ownNotes = (whose: Whose, pages: number, by: ChoiceFilter) => ({
  path,
  json: {
    id: whose.user_id,
    filter: {
      department_id: by.stream_id ?? null,
      class_id: by.class_id ?? null,
      section_id: by.section_id ?? null,
      subject_id: by.subject_id ?? null,
      shift_id: by.shift_id ?? null,
      semester_id: by.semesters ? (by.semester_id ?? null) : undefined,
    },
    pagination: pagination(pages),
    query: staffQuery(whose),
    login_type: 'Employee',
    search: '',
  },
});
