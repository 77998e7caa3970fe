/*
 * Lists planned exams page by page as cards, for students and for staff. One inner list does the
 * paging, the drawing and the opening of a timetable; the two exported screens differ in the
 * request they build and the lines they put on a card. The timetable's items arrive with the list
 * and are handed on, so opening one starts no request here.
 */
import { askPage } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { scenes } from '@/core/scenes';
import type { Request } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useModulePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { type CardLines, FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import type { ExamScheduleRecord } from './schedules';

interface Props {
  title: string;
  /**
   * Builds the request for page n; both callers put the number into the path.
   */
  page: (n: number) => Request;
  /**
   * Gets an empty object when a record has no ExamGroupRef, so each field must be treated as
   * optional.
   */
  lines: (group: NonNullable<ExamScheduleRecord['ExamGroupRef']>) => CardLines;
}

/** The exams that are planned; each opens its timetable. Lines without a value are left out. */
function ExamScheduleList({ title, page, lines }: Props) {
  // The page number comes from the paging hook and goes straight into the caller's request. The
  // filter on the lines below tests for null and undefined only, so a minimum mark of 0 keeps its
  // line. The group name stands outside that filter.
  const list = usePagedList((pages) => askPage<ExamScheduleRecord>(page(pages)), undefined);
  return (
    <PagedRows
      list={list}
      threshold={0.2}
      renderItem={({ ExamGroupRef, ExamScheduleItemsRef }) => (
        <FactCard
          lines={[
            ['EXAM_GROUP_NAME', ExamGroupRef?.group_name],
            ...lines(ExamGroupRef ?? {}).filter(([, value]) => value != null),
          ]}
          onPress={() =>
            scenes.open('examtimetable', {
              title,
              GroupName: ExamGroupRef?.group_name,
              TimeTableArray: ExamScheduleItemsRef,
            })
          }
        />
      )}
    />
  );
}

/**
 * The user's id is part of the path, so the request asks for this student's exams. The lines pass
 * bare values: one that is missing loses its whole line.
 */
export function ExamScheduleStudentListScreen({ title }: { title: string }) {
  const { user_id } = useWhose();
  return (
    <ExamScheduleList
      title={title}
      page={(n) => ({ path: `api/examscheduling/getStudentWithinExamSchedule/${n}/10/${user_id}` })}
      lines={({ exam_name, exam_max_marks, exam_min_marks }) => [
        ['Exam_name', exam_name],
        ['MAXIMUM_MARKS', exam_max_marks],
        ['MINIMUM_MARKS', exam_min_marks],
      ]}
    />
  );
}

/**
 * Class and section fall back to "-", so they aren't dropped by the filter as a missing exam name
 * is. The sections are joined with commas: A, B and one without a name read "A,B,-".
 */
export function ExamScheduleAdminListScreen({ title }: { title: string }) {
  const { academic_year_id, institute_id } = useWhose();
  const permission = useModulePermissions('EXAM_SCHEDULE');
  // The list is handed over as a function and not as an element, so it isn't created here; Gate
  // gets the view permission along with it.
  return (
    <Gate
      permission={permission.of('EXAM_SCHEDULE_View')}
      render={() => (
        <ExamScheduleList
          title={title}
          page={(n) => ({
            path: `api/examscheduling/fetchAll/${n}/10/${academic_year_id}/${institute_id}`,
            base: 'API_BASE_LIVE_URL',
          })}
          lines={({ ClassRef, ExamGroupItemsRef, exam_name }) => [
            ['CLASS_NAME_TEXT', ClassRef?.class_name ?? '-'],
            [
              'SECTION_NAME_TEXT',
              recordsIn(ExamGroupItemsRef)
                .map((item) => item.SectionRef?.section_name ?? '-')
                .join(),
            ],
            ['Exam_name', exam_name],
          ]}
        />
      )}
    />
  );
}
