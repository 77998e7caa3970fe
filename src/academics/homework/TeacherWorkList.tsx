import { teacherChoices } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPage, countsBody, useViewCounts } from '@/core/pages';
import { scenes, useScene } from '@/core/scenes';
import { dateBubble } from '@/ui/cardRows';
import { StaffList } from '@/ui/StaffList';
import { type AcademicItemRecord, filesIn, itemDetails, semesterOf } from '../items/items';
import { CLASSWORK, HOMEWORK, type StaffListProps, type Work } from './works';

interface Props extends StaffListProps {
  instituteID?: Id;
  userId?: Id;
}

/** The items that a teacher has posted, and who has seen them. */
function TeacherWorkList({ work, ...props }: Props & { work: Work }) {
  const { title, EmployeeId, instituteID, academic_year_id, userId, Departments } = props;
  const scene = useScene();
  const viewedBy = useViewCounts(
    `${work.path}/notificationCount`,
    countsBody('Employee', {
      institute_id: instituteID,
      academic_year: academic_year_id,
      users_id: userId,
      department_id: Departments,
      employee_id: EmployeeId,
    }),
  );
  return (
    <StaffList<AcademicItemRecord>
      choices={teacherChoices}
      place={{ employee_id: EmployeeId, institute_id: instituteID, academic_year_id }}
      delay={1000}
      viewedBy={viewedBy}
      page={(pages, by) =>
        askPage(
          {
            path: work.teacherPage,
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
          work.dated ? scene.back : undefined,
        )
      }
      card={(row) => ({ ...dateBubble(row.created_at), ...work.card(row) })}
      onOpen={(row) =>
        scenes.open('academyDetails', {
          ...itemDetails(row),
          header: title,
          stream: row.StreamRef?.department_name,
          Semester: semesterOf(row),
          Date: work.dated ? row.submission_date : undefined,
          Attachments: filesIn(work.folder, row),
        })
      }
    />
  );
}

export const HomeworkTeacherListScreen = (props: Props) => <TeacherWorkList work={HOMEWORK} {...props} />;
export const ClassworkTeacherListScreen = (props: Props) => <TeacherWorkList work={CLASSWORK} {...props} />;
