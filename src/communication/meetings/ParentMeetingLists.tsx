/*
 * Lists parent-teacher meetings for teachers and for students' parents, and opens the details of
 * the one that is pressed. The student records carry their class and section with them, whereas
 * the teacher's hold ids, so that list asks for all names too and keeps them in state for its
 * rows. Since the detail screen asks for nothing, each list hands it every text on opening.
 */
import { useState } from 'react';
import type { Id } from '@/core/login';
import { askPage, pagination, studentQuery } from '@/core/pages';
import { askPickList, tells } from '@/core/pickList';
import { same } from '@/core/records';
import { scenes } from '@/core/scenes';
import { withRows } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { TimelineCard } from '@/ui/TimelineCard';
import { firstOf, meetingDay, type ParentMeetingRecord, studentNames } from './meetings';
import { sharedParams } from './ParentMeetingDetailScreen';

interface Names {
  classes: { id: Id; class_name: string }[];
  sections: { id: Id; section_name: string }[];
}

/** The rows that some ids stand for, in the order of the ids. */
const rowsOf = <Row extends { id: Id }>(rows: Row[], ids: Id[] | null | undefined) =>
  (ids ?? []).flatMap((id) => rows.find((row) => same(row.id, id)) ?? []);

/** A teacher's meetings. They name their classes and sections by id alone, so the names of all are asked with them. */
export function ParentMeetingTeacherListScreen({ title }: { title: string }) {
  const whose = useWhose();
  const { institute_id, academic_year_id, departments, employee_id, user_id, role } = whose;
  // Empty until the first answer, so that a row drawn before then finds no names but doesn't fail.
  const [names, setNames] = useState<Names>({ classes: [], sections: [] });
  const askNames = (path: string) =>
    askPickList({ path, of: 'institute_id', accepts: withRows, tell: tells.nothing }, whose);
  const list = usePagedList(async (pages) => {
    // The three requests run side by side, and the page is returned only when all have answered.
    // Its rows therefore don't appear ahead of the names they need. The names are asked again with
    // every page.
    const [page, classes, sections] = await Promise.all([
      askPage<ParentMeetingRecord>({
        path: 'api/parentteachermeeting/getPTMWithinQueryPaginate_mobile',
        form: {
          institute_id,
          academic_year: academic_year_id,
          department_id: JSON.stringify(departments),
          employee_id,
          users_id: user_id,
          userRoles: role,
          pages,
          pageSize: 10,
        },
      }),
      askNames('api/class/getClassWithinInstitute/'),
      askNames('api/section/getSectionWithinInstitute/'),
    ]);
    // An answer without rows keeps the names already known, so one failed request for classes
    // doesn't wipe them from the cards. The update builds on the latest state, as several pages
    // may have been asked for since this function was made.
    setNames((old) => ({ classes: classes.rows ?? old.classes, sections: sections.rows ?? old.sections }));
    return page;
  }, undefined);

  return (
    <PagedRows
      list={list}
      threshold={0.5}
      renderItem={(meeting) => {
        const first = firstOf(meeting);
        // An id without a matching row is skipped: ids 3 and 9, with only 3 among the classes,
        // give one name. A meeting without ids gives an empty array.
        const classes = rowsOf(names.classes, meeting.classObj).map(({ class_name }) => class_name);
        const sections = rowsOf(names.sections, meeting.sectionObj).map(({ section_name }) => section_name);
        // Joining no names gives '', which `||` turns into '-' where `??` would let it through.
        // The same two texts serve the card and the detail screen.
        const places = { class: classes.join(', ') || '-', section: sections.join(', ') || '-' };
        return (
          <TimelineCard
            date={first.created_at}
            lines={[
              ['Title_MEETING', first.title],
              ['DATE_MEETING', meetingDay(meeting)],
              ['MEETING_DISCRIPITON', first.description],
              ['FILTER_SECTION_TEXT', places.section, 'whole'],
              ['FILTER_CLASS_TEXT', places.class],
            ]}
            onPress={() =>
              scenes.open('meetingDetails', {
                ...sharedParams(title, meeting),
                ...places,
                studentName: studentNames(meeting).join(', '),
              })
            }
          />
        );
      }}
    />
  );
}

/** The meetings to which a student's parents are invited. */
export function ParentMeetingStudentListScreen({ title }: { title: string }) {
  const query = studentQuery(useWhose());
  const permission = usePermissions('PARENTS_TEACHER_MEETING_PTM');
  // Runs whatever the permission is, as hooks must; the Gate below governs only what is drawn.
  const list = usePagedList(
    (pages) =>
      askPage<ParentMeetingRecord>({
        path: 'api/parentteachermeeting/getPTMWithinQueryPaginate',
        json: { search: '', query, pagination: pagination(pages) },
      }),
    undefined,
  );
  return (
    <Gate
      permission={permission.of('PARENTS_TEACHER_MEETING_PTM_Show')}
      render={() => (
        <PagedRows
          list={list}
          renderItem={(meeting) => {
            // The record's title is renamed, because `title` in this component is the heading of
            // the list, which sharedParams needs when a meeting is opened.
            const {
              created_at,
              title: about,
              ptm_no,
              description,
              ClassRef,
              SectionRef,
              SemesterRef,
            } = firstOf(meeting);
            // A missing ptm_no becomes '' and not the word 'undefined'. The semester is handed on
            // as '-' when unknown, which is truthy, so the detail screen still shows its line.
            return (
              <TimelineCard
                date={created_at}
                lines={[
                  ['Title_MEETING', about],
                  ['DATE_MEETING', meetingDay(meeting)],
                  ['PTM_NO', String(ptm_no ?? '')],
                  ['FILTER_CLASS_TEXT', ClassRef?.class_name, 'whole'],
                  ['MEETING_DISCRIPITON', description],
                ]}
                onPress={() =>
                  scenes.open('meetingDetails', {
                    ...sharedParams(title, meeting),
                    class: ClassRef?.class_name,
                    section: SectionRef?.section_name,
                    semester: SemesterRef?.semester_name ?? '-',
                    studentName: studentNames(meeting).join(','),
                  })
                }
              />
            );
          }}
        />
      )}
    />
  );
}
