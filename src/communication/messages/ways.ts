/*
 * Describes, as tables of data, how staff, students and parents find the people they may write to.
 * Each kind of recipient has steps in a fixed order, and the request of a later step names fields
 * that earlier steps filled, so steps can't be reordered freely. The rows that come back are
 * turned into a common shape by the helpers from recipients. What stands under `sends` ends up in
 * the message form's parameters, where RoleValue decides which request sends the message.
 */
import type { ChoiceLists } from '@/core/choices';
import { askPickList, type PickList, tells } from '@/core/pickList';
import { distinct, isOne } from '@/core/records';
import { resizedUrl } from '@/core/settings';
import {
  department,
  designation,
  employee,
  type NumberSearch,
  number,
  ofClass,
  oneTeacher,
  orNobody,
  peopleIn,
  plain,
  type RecipientKind,
  type RecipientWay,
  type Row,
  section,
  semester,
  student,
  type Telling,
  teacher,
  teachersOfClass,
  whoHasIt,
} from './recipients';

const photo = (name: string) => resizedUrl('150x150', 'userprofile_images', name);
const nobody = () => resizedUrl('150x150', 'not_found_images', 'NoImage-user.png');
/**
 * The two lists differ in the field that holds the photo and in what a missing one means: an
 * employee without a photo has no picture, a student gets the placeholder image.
 */
const employees = peopleIn(({ employee_image }) => (employee_image ? photo(employee_image) : undefined));
const students = peopleIn(({ student_image }) => (student_image ? photo(student_image) : nobody()));

/**
 * Shared by the group way and the individual way, so a change here reaches both class choices.
 */
const classes: PickList = { ...plain, path: 'api/class/getClassWithinInstitute/', of: 'institute_id' };

/** To everybody of a kind, or to several people at once. */
const toGroup: RecipientWay = {
  title: 'GROUP_TEXT',
  listed: { ...plain, path: 'api/mailbox/UserType', form: [] },
  kinds: {
    select_employees: {
      steps: {
        stream: {
          ...department,
          several: true,
          from: { ...plain, path: 'api/department/getDepartmentsWithinInstitute', form: ['institute_id'] },
        },
        designation: {
          ...designation,
          several: true,
          from: {
            path: 'api/employee/fetchDesignationWithDepartmentsIdFromEmployees',
            json: ['employee_id', 'academic_year_id', 'department_id', 'institute_id'],
            // Several departments can be chosen, and a designation may come back for more than one
            // of them. Two rows with id 5 become one choice.
            rows: (rows) => distinct(rows, 'id'),
            tell: tells.nothing,
          },
        },
        employee: {
          ...employee,
          several: true,
          from: {
            ...plain,
            path: 'api/employee/getTeacherListWithDesignation',
            json: ['designation_id', 'department_id', 'institute_id', 'academic_year_id'],
            rows: employees,
          },
        },
      },
      sends: { RoleValue: 'select_employees' },
    },
    select_students: {
      steps: {
        class: { ...ofClass, several: true, from: classes },
        section: {
          ...section,
          // The sections of several classes say which class is theirs.
          label: ({ section_name, ClassRel }) => `${section_name}(${ClassRel?.class_name ?? '-'})`,
          several: true,
          from: { ...plain, path: 'api/section/classwithAllSection', json: ['class_id', 'institute_id'] },
        },
        student: {
          ...student,
          several: true,
          from: {
            ...plain,
            path: 'api/admissions/getsectionswithAllStudent',
            json: ['section_id', 'academic_year_id', 'institute_id'],
            rows: students,
          },
        },
      },
      sends: { RoleValue: 'select_students', along: { class_ids: 'class_id', section_ids: 'section_id' } },
      students: true,
    },
  },
};

/**
 * `named` repeats the person's id under a second name: for user 12, recipientParams yields ToID 12
 * and studentID 12, beside RoleValue and types "student".
 */
const AS_STUDENT: Telling = { RoleValue: 'student', types: 'student', named: 'studentID' };
/**
 * With this RoleValue the single message goes out with `user_type` "faculty" and `from_type`
 * "ADMIN". The non-teaching staff of `toOne` replace only RoleValue and keep types and TeacherID.
 */
const AS_FACULTY: Telling = { RoleValue: 'faculty', types: 'faculty', named: 'TeacherID' };

/** The staff of a department, by the two requests that differ for those who teach and those who don't. */
const ofDepartment = (departments: string, staff: string): ChoiceLists<string> => ({
  stream: {
    ...department,
    from: { ...plain, path: `api/department/${departments}`, form: ['institute_id', 'user_type'] },
  },
  employee: {
    ...employee,
    from: {
      path: `api/employee/${staff}`,
      form: ['institute_id', 'department_id', 'user_type'],
      rows: employees,
      tell: tells.nothing,
    },
  },
});

/** To one person, by the place in the school. */
const toOne: RecipientWay = {
  title: 'INDIVIDUAL_TEXT',
  kinds: {
    employee: {
      name: 'Faculty',
      steps: ofDepartment('FromFacultyGetDepartment', 'AllEmployeeFromDepartmentTeachingStaff'),
      sends: AS_FACULTY,
    },
    student: {
      name: 'Student',
      steps: {
        class: { ...ofClass, from: classes },
        semester: {
          ...semester,
          // Asked only for a class that has semesters. Before a class is chosen, the optional
          // chaining hands isOne undefined instead of failing. The section request names just the
          // institute and the class, so it doesn't depend on this step.
          shown: (chosen) => isOne(chosen.class?.semester_enable),
          from: {
            path: 'api/common/getSemesterData',
            json: ['institute_id', 'class_id'],
            also: { stream_id: '' },
            tell: tells.titled,
          },
        },
        section: {
          ...section,
          from: { ...plain, path: 'api/common/getBatchWithinClass', form: ['institute_id', 'class_id'] },
        },
        student: {
          ...student,
          from: {
            path: 'api/common/getallStudentwithinSection',
            form: ['institute_id', 'academic_year_id', 'section_id'],
            rows: students,
            tell: tells.nothing,
          },
        },
      },
      sends: AS_STUDENT,
      students: true,
    },
    nonteaching_staff: {
      name: 'Non Teaching staff',
      steps: ofDepartment('FromNonTeachingStaffGetDepartment', 'AllEmployeeFromDepartmentNonTeachingStaff'),
      sends: { ...AS_FACULTY, RoleValue: 'non_teaching' },
    },
  },
};

/**
 * The common part of the searches by mobile number and by employee code. It has no `form` and no
 * `rows`, so whoever spreads it must add both.
 */
const anybody = {
  ...orNobody,
  tell: tells.nothing,
  base: 'API_BASE_LIVE_URL',
  path: 'api/employee/SearchForFacultyAndStudents',
} satisfies PickList;
/**
 * The rows are handed in because the same path finds employees and students, whose photos stand in
 * different fields. `user_type` in the form tells the server which kind is meant.
 */
const byMobile = (rows: PickList['rows']): NumberSearch => ({
  prompt: 'MOBILE_NO_TEXT',
  field: 'mobileNo',
  list: { ...anybody, form: ['institute_id', 'user_type', 'mobileNo'], rows },
});
/**
 * `field` must also be named in `form`: whoHasIt puts the typed text into the place under that
 * field, so a typed "E12" becomes `employee_code` "E12", and the form picks it from there.
 */
const byCode: NumberSearch = {
  prompt: 'EMPLOYEE_CODE_TEXT',
  field: 'employee_code',
  list: { ...anybody, form: ['institute_id', 'employee_code', 'user_type'], rows: employees },
};
/**
 * Goes to a path of its own and sends the academic year instead of a `user_type`, so it doesn't
 * build on `anybody`.
 */
const byRegister: NumberSearch = {
  prompt: 'GR_NO_TEXT',
  field: 'GrNo',
  list: {
    ...orNobody,
    tell: tells.nothing,
    path: 'api/admissions/getOneStudentwithGrNo_mobile',
    form: ['institute_id', 'GrNo', 'academic_year_id'],
    rows: students,
  },
};

/**
 * The first step is typed, not fetched; its value carries the search that was used and the text.
 * whoHasIt reads both and runs that search to fill the employee step. The key under which a result
 * stands in `byNumber` is its `user_type`, while `name` is only what people read.
 */
const staffByNumber = (name: string): RecipientKind => ({
  name,
  steps: { number, employee: { ...employee, from: whoHasIt } },
  numbers: { searches: [byMobile(employees), byCode], missing: 'INSERT_EMPLOYEE_NO_OR_MOBILE' },
  sends: AS_FACULTY,
});

/** To one person, by a number. */
const byNumber: RecipientWay = {
  title: 'SEARCH_BY_GR_TEXT',
  kinds: {
    faculty: staffByNumber('Faculty'),
    student: {
      name: 'Student',
      steps: { number, student: { ...student, from: whoHasIt } },
      numbers: { searches: [byMobile(students), byRegister], missing: 'INSERT_GR_NO_OR_MOBILE_NO' },
      sends: AS_STUDENT,
      students: true,
    },
    nonteaching_staff: staffByNumber('Non Teaching staff'),
  },
};

/**
 * The second step of both students and parents: the teacher chosen first is looked up here by
 * `user_id`, which yields the email address and picture that the first list lacks.
 */
const CARD = 'api/employee/getEmployeeWithinInstitute_mobile';

export const staffWays = [toGroup, toOne, byNumber];

/**
 * The source is a function because this request wants the academic year as `academic_id`. The
 * place is copied with that field added, so year 8 goes out as `academic_id` 8 and the original
 * place stays as it was. The class teacher is listed before the subject teachers, each with the
 * role or subject behind the name.
 */
export const studentWays = oneTeacher(
  (place) =>
    askPickList(
      {
        path: 'api/admissions/getStudentsAllTeacherWithinUserID',
        form: ['academic_id', 'institute_id', 'user_id'],
        rows: teachersOfClass,
        tell: tells.nothing,
      },
      { ...place, academic_id: place.academic_year_id },
    ),
  CARD,
  { RoleValue: 'faculty' },
);

/** Whoever works in the stream of the child. */
export const parentWays = oneTeacher(
  {
    ...plain,
    path: 'api/common/getEmpwithinDepartment/',
    of: 'stream_id',
    // Here a row is the employee itself, so it is wrapped in the shape that `teacher` reads. A
    // null row gives an empty list, which flatMap drops. With no second argument the text is the
    // name alone.
    rows: (rows) => rows.flatMap((row: Row) => teacher({ EmployeeRef: row })),
  },
  CARD,
  { RoleValue: 'parent' },
);
