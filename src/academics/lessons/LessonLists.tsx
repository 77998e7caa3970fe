import { adminChoices, headChoices, teacherChoices } from '@/core/choices';
import type { TileScenes } from '@/core/launchParams';
import { askPage } from '@/core/pages';
import type { PickList } from '@/core/pickList';
import { type SceneParams, scenes } from '@/core/scenes';
import type { Request } from '@/core/server';
import { usePermissions } from '@/core/usePermissions';
import { cardRows } from '@/ui/cardRows';
import { StaffList } from '@/ui/StaffList';
import { useAddButton } from '@/ui/useAddButton';
import { instituteBody } from '../items/instituteBody';
import { semesterOf } from '../items/items';
import { type ReaderLaunch, StudentItemList } from '../items/StudentItemList';
import { subjectsOfTeacher } from '../items/subjects';
import { type LessonPlan, planCard, planDetails, planOf } from './lessonPlans';

const keyword = 'LESS_PLANNING';

async function askPlans(request: Request) {
  const page = await askPage<Parameters<typeof planOf>[0]>(request);
  return page && { ...page, rows: page.rows.map(planOf) };
}

const open = (header: string) => (plan: LessonPlan) =>
  scenes.open('academyDetails', {
    ...planDetails(plan),
    header,
    stream: plan.StreamRef?.department_name,
    Semester: semesterOf(plan),
  });

/** The sections of a class that a teacher has been given. */
const sectionsOfTeacher: PickList = {
  path: 'api/subjectallocation/getSectionWithinEmployeeid',
  form: ['academic_year_id', 'class_id', 'employee_id'],
  rows: (rows) => rows.map((row: { section_id: number }) => ({ ...row, id: row.section_id })),
};

/** A teacher's own lesson plans. */
export function LessonPlanTeacherListScreen(launch: TileScenes['lesson']) {
  const { title, Institute_ID: institute_id, academic_year_id, Employee_ID: employee_id } = launch;
  const place = { institute_id, academic_year_id, employee_id };
  return (
    <StaffList<LessonPlan>
      choices={{ ...teacherChoices, section: sectionsOfTeacher }}
      place={place}
      page={(pages, by) =>
        askPlans({
          path: 'api/lessonplanning/TeacherViewLesson',
          form: {
            ...place,
            class_id: by.class_id ?? '',
            section_id: by.section_id ?? '',
            subject_id: by.subject_id ?? '',
            pages,
            pageSize: 10,
            semester_id: by.semesters ? (by.semester_id ?? '') : undefined,
          },
        })
      }
      card={planCard}
      onOpen={open(title)}
    />
  );
}

/** The lesson plans of the institute, for a principal, and for an administrator, who starts from a teacher. */
function LessonPlanInstituteList(launch: SceneParams['lessonacd']) {
  const { title, InstituteID: institute_id, userid, academic_year_id, USER_ROLES_ID, role } = launch;
  const admin = role === 'SCH_ADMIN';
  const permission = usePermissions({ keyword, Institute_ID: institute_id, USER_ROLES_ID });
  useAddButton(launch, permission.of('LESS_PLANNING_Create'), () => scenes.open('admLessonUpload', launch));
  return (
    <StaffList<LessonPlan>
      choices={admin ? { ...adminChoices, subject: subjectsOfTeacher } : headChoices}
      place={{ institute_id, academic_year_id, user_id: userid }}
      permission={permission.of('LESS_PLANNING_Show')}
      page={(pages, by) => askPlans({ path: 'api/lessonplanning', json: instituteBody(launch, pages, by) })}
      card={planCard}
      onOpen={open(title)}
    />
  );
}

export {
  LessonPlanInstituteList as LessonPlanAdminListScreen,
  LessonPlanInstituteList as LessonPlanPrincipalListScreen,
};

/** The lesson plans of a student's class. */
export const LessonPlanStudentListScreen = ({ StudentID, userid, ...launch }: TileScenes['lessonstd']) => (
  <StudentItemList<LessonPlan>
    launch={{ ...launch, studentID: StudentID, userID: userid } satisfies ReaderLaunch}
    keyword={keyword}
    path="api/lessonplanning"
    bySubject
    unsigned
    read={planOf}
    card={(plan) =>
      plan.items.length
        ? cardRows(
            ['LISTITEM_LECTURETOPIC_TEXT', plan.topics],
            ['LISTITEM_LECTURECODE_TEXT', plan.codes],
            ['LISTITEM_SUBJECT_TEXT', plan.SubjectRef.subject_name],
            ['LISTITEM_SECTION_TEXT', plan.SectionRef.section_name],
          )
        : null
    }
    details={planDetails}
  />
);
