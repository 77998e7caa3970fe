/*
 * Pages through one teacher's homework in a `StaffList`, ten rows at a time, with the number of
 * viewers beside them. The ids arrive as props and feed three things: the place from which the
 * filter choices are asked, the page request, and the view counts. Opening a row passes its shared
 * details to the detail scene, followed by values set here, which win where both use the same
 * name.
 */
import { teacherChoices } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPage, useViewCounts } from '@/core/pages';
import { scenes } from '@/core/scenes';
import { cardRows, dateBubble } from '@/ui/cardRows';
import { StaffList } from '@/ui/StaffList';
import { type AcademicItemRecord, filesIn, itemDetails, semesterOf } from '../items/items';
import { employeeCounts } from './requests';

/**
 * `userId` and `Departments` serve the view counts alone; the page request names the teacher by
 * `EmployeeId` only.
 */
interface Props {
  title: string;
  EmployeeId?: Id;
  instituteID?: Id;
  academic_year_id?: Id;
  userId?: Id;
  Departments?: (Id | undefined)[];
}

/** The homework that a teacher has posted, and who has seen it. */
export function HomeworkTeacherListScreen(props: Props) {
  const { title, EmployeeId, instituteID, academic_year_id } = props;
  // `useViewCounts` is a hook called inside the JSX, so this return must stay unconditional. An
  // unchosen class, section or subject is sent as ''; `semester_id` is '' only when `by.semesters`
  // is set, and otherwise undefined.
  return (
    <StaffList<AcademicItemRecord>
      choices={teacherChoices}
      place={{ employee_id: EmployeeId, institute_id: instituteID, academic_year_id }}
      delay={1000}
      viewedBy={useViewCounts('api/homework/notificationCount', employeeCounts(props))}
      page={(pages, by) =>
        askPage(
          {
            path: 'api/homework/TeacherViewHomework',
            form: {
              employee_id: EmployeeId,
              class_id: by.class_id ?? '',
              section_id: by.section_id ?? '',
              subject_id: by.subject_id ?? '',
              pages,
              pageSize: 10,
              semester_id: by.semesters ? (by.semester_id ?? '') : undefined,
            },
          },
          scenes.back,
        )
      }
      card={(row) => ({
        ...dateBubble(row.created_at),
        ...cardRows(
          ['LISTITEM_SUBJECT_TEXT', row.SubjectRef.subject_name],
          ['LISTITEM_CLASS_TEXT', row.ClassRef.class_name],
          ['LISTITEM_SECTION_TEXT', row.SectionRef.section_name],
          ['LISTITEM_TITLE_TEXT', row.title],
          ['SEMESTER', semesterOf(row)],
        ),
      })}
      onOpen={(row) =>
        scenes.open('academyDetails', {
          ...itemDetails(row),
          header: title,
          stream: row.StreamRef?.department_name,
          Semester: semesterOf(row),
          Date: row.submission_date,
          Attachments: filesIn('homework_attachment', row),
        })
      }
    />
  );
}
