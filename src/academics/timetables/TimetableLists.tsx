/*
 * Shows two lists of timetables, the newer and the earlier one, both drawn as cards by
 * `Timetables`, and opens a view of days for the card that is pressed. For a teacher the newer
 * list takes two steps: the allocated subjects give the classes and sections, and these then
 * narrow the request for timetables. They are kept in a ref, because later pages and the opened
 * scene need them again. For everybody else a single request brings the whole list.
 */
import { type ComponentProps, useEffect, useRef } from 'react';
import type { Id } from '@/core/login';
import { type SceneParams, scenes } from '@/core/scenes';
import { send } from '@/core/server';
import { type Page, usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FactCard } from '@/ui/Facts';
import { PagedRows, type PagedRowsProps } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import {
  askFound,
  earlier,
  subjectsOfTeacher,
  type TimetableRecord,
  timetablesOfTeacher,
  timetablesOfViewer,
  VIEWER,
} from './timetables';

/** The timetables that somebody may read. */
export function TimetableListScreen({ types = VIEWER.student, ...bag }: SceneParams['timeTablesList']) {
  const whose = useWhose();
  const ofTeacher = types === VIEWER.teacher;
  /** The classes and the sections in which a teacher teaches. */
  const taught = useRef<{ class_id: Id[]; section_id: Id[] }>({ class_id: [], section_id: [] });

  const page = async (pages: number): Promise<Page<TimetableRecord>> => {
    if (!ofTeacher) return askFound(timetablesOfViewer(types, whose));
    if (pages === 1) {
      const subjects = await askFound<{ class_id: Id; section_id: Id }>(subjectsOfTeacher(whose));
      // `rows` is null only after a failure, so the reason is passed on as it came.
      if (!subjects.rows) return subjects;
      // Without any subject there is nothing to narrow by, so the list ends here and timetables
      // aren't asked for.
      if (!subjects.rows.length) return { rows: [], pageCount: 0 };
      // The allocation has a row for each subject, so ids repeat: rows for class 5 in sections 1,
      // 1 and 2 give `class_id` [5] and `section_id` [1, 2].
      const each = (field: 'class_id' | 'section_id') => [...new Set(subjects.rows.map((row) => row[field]))];
      taught.current = { class_id: each('class_id'), section_id: each('section_id') };
    }
    // The page goes in twice: the request names it to the server, and `askFound` needs it to read
    // the page count and to take a refusal after page 1 as a failure.
    return askFound(timetablesOfTeacher(whose, taught.current, pages), pages);
  };

  const open = ({ id, section_id, view_subject_teacher: Data }: TimetableRecord) => {
    // `bag` comes first, so that the title, the id and the days of this card win over what the
    // list was opened with.
    const chosen = { ...bag, types, title: t('TimeTableViewHeader'), id, Data };
    const inSection = { classID: taught.current.class_id, sectionID: section_id };
    scenes.open('timeTableView', ofTeacher ? { ...chosen, ...inSection } : chosen);
  };
  return (
    <Timetables
      list={usePagedList(page, undefined)}
      lines={(one) => [
        ['PROFILE_INSTITUTE_NAME', one.InstitutionDetailsRef?.name],
        ['STREAM_OR_DEPARTMENT_TEXT', one.DepartmentsRef?.department_name],
        ['SHIFT_TEXT', one.ShiftRef?.shift_name],
        ['FILTER_CLASS_TEXT', one.ClassRef?.class_name],
        ['SEMESTER', one.semester_id ? one.SemesterRef?.semester_name : null],
        ['FILTER_SECTION_TEXT', one.SectionRef?.section_name],
        ['TIMETABLE_NAME', one.name],
      ]}
      onOpen={open}
    />
  );
}

/** The earlier list, of teachers and students. */
export function TimetableIndexScreen({ title, types, semesterID }: SceneParams['timetables']) {
  const whose = useWhose();
  const ofTeacher = types === VIEWER.teacher;
  // No page is named, so `askFound` reports one page and the list is complete after one reply.
  const list = usePagedList<TimetableRecord>(
    () => askFound(ofTeacher ? earlier.ofTeacher(whose) : earlier.ofStudent(whose)),
    undefined,
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: once for each opening of the screen
  useEffect(() => void send(earlier.ofInstitute(whose)), []);
  // A card opens with `types` 0 for students too, which makes `TimetableDayScreen` show the days
  // handed over instead of asking for the section's timetable.
  return (
    <Timetables
      list={list}
      empty={ofTeacher ? undefined : ''}
      lines={(one) => [
        ['PROFILE_INSTITUTE_NAME', one.InstitutionDetailsRef?.name],
        ['FILTER_STREAM_TEXT', one.DepartmentsRef?.department_name],
        ['FILTER_CLASS_TEXT', one.ClassRef?.class_name],
        ['FILTER_SECTION_TEXT', one.SectionRef?.section_name],
        ['TIMETABLE_NAME', one.name],
      ]}
      onOpen={({ id, view_subject_teacher: Data }) =>
        scenes.open('timetable', { title, semesterID, types: 0, id, Data })
      }
    />
  );
}

interface Props extends Pick<PagedRowsProps<TimetableRecord>, 'list' | 'empty'> {
  lines: (timetable: TimetableRecord) => ComponentProps<typeof FactCard>['lines'];
  onOpen: (timetable: TimetableRecord) => void;
}

function Timetables({ lines, onOpen, ...rows }: Props) {
  const permissions = usePermissions('TIMETABLE_LIST', { base: 'API_BASE_LIVE_URL' });
  return (
    <Gate
      permission={permissions.of('TIMETABLE_LIST_Show')}
      render={() => (
        <PagedRows {...rows} renderItem={(one) => <FactCard lines={lines(one)} onPress={() => onOpen(one)} />} />
      )}
    />
  );
}
