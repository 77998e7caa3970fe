import { scenes } from '@/core/scenes';
import { type AcademicItemRecord, itemDetails, listedFiles, semesterOf } from '../posts/items';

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

/** Opens an item from one of the staff's lists. */
export const openNote = (row: AcademicItemRecord, more: { header: string; stream?: string; Date?: string }) =>
  scenes.open('academyDetails', { ...itemDetails(row), ...noteDetails(row), Semester: semesterOf(row), ...more });
