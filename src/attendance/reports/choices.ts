/*
 * Describes the pick lists of the reports: the streams alone, or the way from stream through shift
 * and class to section.
 */
import { allOwnStreams, pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { type PickList, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import type { BaseAddress } from '@/core/settings';

/**
 * For the shifts this is spread last, so it takes the place of any accepts and tell that come with
 * pickLists.shifts.
 */
const told = { accepts: withRows, tell: tells.all };

/** All departments of the user. */
export const streams: PickList = { ...allOwnStreams, tell: tells.all };

/** The choices that lead to a section. */
export const sectionLists = (sections?: BaseAddress): ChoiceLists => ({
  stream: streams,
  shift: { ...pickLists.shifts, ...told },
  class: {
    ...told,
    path: pickLists.classes.path,
    base: 'API_BASE_LOCAL_URL',
    form: ['shift_id', 'institute_id', 'stream_id'],
  },
  section: { ...told, path: pickLists.batches.path, base: sections, form: ['institute_id', 'class_id'] },
});
