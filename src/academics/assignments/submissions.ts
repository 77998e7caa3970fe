import { useEffect } from 'react';
import { showOkAlert } from '@/core/alerts';
import type { Id } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { same } from '@/core/records';
import { usePagedList } from '@/core/usePagedList';
import type { AcademicItemRecord } from '../posts/items';
import type { AssignmentDetailParams } from './assignments';

/** What one student has handed in. */
export interface AssignmentSubmissionRecord {
  /** The assignment that it belongs to. */
  pageid: Id;
  student_id: Id;
  student_firstname?: string | null;
  student_lastname?: string | null;
  /** The names of its files. */
  attachments?: AcademicItemRecord['attachments'];
  submission_date: string;
  /** The mark given, if there is one. */
  marks_obtain?: number | string | null;
  marks?: number | string | null;
}

/** What stands before the server's words on this screen. */
export const before = 'Info => ';

export const nothingFound = () => showOkAlert('No Record Found');

/** What has been handed in, of which the server may send more than belongs to this assignment. All pages are asked for. */
export function useSubmissions({ pageid, username }: AssignmentDetailParams, path: string, query: object) {
  const list = usePagedList<AssignmentSubmissionRecord>((pages) => {
    const json = { id: pageid, isusername: username, query: { pagination: pagination(pages), query, search: '' } };
    return askPage({ path, json }, { before });
  }, undefined);
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each page
  useEffect(() => {
    if (list.read && !list.rows.length) nothingFound();
    list.more();
  }, [list.read]);
  return { list, rows: list.rows.filter((row) => same(row?.pageid, pageid)) };
}
