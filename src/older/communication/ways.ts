/*
 * Lays out, as data, the ways in which the recipients of a message are picked: staff get
 * `toGroup`, `toOne` and `byNumber`, students the teachers of their class. A way holds kinds, a
 * kind holds steps, and a step's `from` says which question fills its list. `form` and `json` name
 * the fields of the place that go along with the question. In `toGroup` the later steps also read
 * the rows ticked before them, so a step's name is part of the contract: `within('stream', …)` and
 * the destructured `designation` and `section` must match the keys under `steps`.
 */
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
  type RecipientKind,
  type RecipientWay,
  type Row,
  section,
  student,
  teachersOfClass,
  whoHasIt,
} from '@/communication/messages/recipients';
import type { Source } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPickList, type PickList, tells } from '@/core/pickList';
import { same } from '@/core/records';
import { withRows } from '@/core/server';
import { EndpointPathTable as paths } from '../endpoints';
import { notice } from '../notices';

/**
 * Merged into the interface of the pick lists, for the types alone. It lets `toGroup` put these
 * two texts into a place and name them in `form`.
 */
declare module '@/core/pickList' {
  interface Place {
    /** What was ticked, as the server wants it back: a list written as one text. */
    DesignationRef?: Id;
    /**
     * Written by the student step of `toGroup`, from the `SectionRef` of each ticked row.
     */
    SectionRef?: Id;
  }
}

/**
 * Spread first into the questions below, so that whatever follows can override it, as `listed` in
 * `toGroup` does with `tell`. It has no `path`, hence the `Partial`.
 */
const usual = { accepts: withRows, tell: tells.all } satisfies Partial<PickList>;
/**
 * `||` and not `??`: an empty text for the image has to count as no image too.
 */
const employees = peopleIn(({ employee_image }) => employee_image || undefined);
const students = peopleIn(({ student_image }) => student_image || undefined);

/** Rows under several others, as a teacher's post in each of two departments, say under which they stand. */
const within =
  (step: string, list: PickList, isUnder: (row: Row, above: Row) => boolean, nameOf: (above: Row) => string): Source =>
  async (place, chosen) => {
    // The rows know the one above them only by its id. Its name comes from the rows ticked in the
    // earlier step, so that step must be a `several` one, whose choice is a list.
    const got = await askPickList(list, place);
    const nameAbove = (row: Row) => {
      const above = chosen[step].find((one: Row) => isUnder(row, one));
      return above && nameOf(above);
    };
    // With departments 3 and 4 ticked, a post with `department_id` 4 gets the name of department 4
    // as `under`. Where none matches, `under` stays undefined and `withPlace` writes the name
    // alone. An answer without rows keeps `null`, which is not the same as an empty list.
    return { ...got, rows: got.rows?.map((row) => ({ ...row, under: nameAbove(row) })) ?? null };
  };
/**
 * 'Clerk' under 'Science' gives 'Clerk (Science)'; without a name it is '- (Science)', and without
 * either an empty text.
 */
const withPlace = (name: string | undefined, { under }: Row) => (under ? `${name ?? '-'} (${under})` : (name ?? ''));

/**
 * Some rows carry the name themselves, others only within their `SectionRef`.
 */
const sectionName = ({ section_name, SectionRef }: Row) => section_name ?? SectionRef?.section_name;

/** To everybody of a kind, or to several people at once. */
const toGroup: RecipientWay = {
  title: 'GROUP_TEXT',
  listed: { ...usual, path: paths.TeacherMainUserType_api, form: [], tell: tells.nothing },
  kinds: {
    select_employees: {
      steps: {
        stream: {
          ...department,
          several: true,
          from: { ...usual, path: paths.TeacherAllDepartmentEmployee_api, form: ['institute_id'] },
        },
        designation: {
          ...designation,
          several: true,
          // A designation ticked for two departments appears twice, and only the department in
          // brackets tells the two apart.
          label: (row) => withPlace(row.DesignationRef?.designation_name, row),
          from: within(
            'stream',
            {
              ...usual,
              path: paths.TeacherAllDesignationEmployeeGroup_api,
              json: ['employee_id', 'department_id', 'institute_id'],
            },
            (row, { id }) => same(row.department_id, id),
            ({ department_name }) => department_name,
          ),
        },
        employee: {
          ...employee,
          several: true,
          // `chosen` holds the ticked designations, each still with the department it was listed
          // for.
          from: (place, { designation: ticked }) => {
            // Pairs, because a designation alone would lose its department. Post 7 ticked in
            // departments 3 and 4 is sent as
            // [{"department_id":3,"id":7},{"department_id":4,"id":7}].
            const pairs = ticked.map(({ department_id, designation_id }: Row) => ({
              department_id,
              id: designation_id,
            }));
            const path = paths.TeacherGetAllEmployeeGroup_api;
            return askPickList(
              { ...usual, path, form: ['DesignationRef', 'institute_id'], rows: employees },
              { ...place, DesignationRef: JSON.stringify(pairs) },
            );
          },
        },
      },
      sends: { RoleValue: 'select_employees' },
    },
    select_students: {
      steps: {
        class: {
          ...ofClass,
          several: true,
          // These rows hold the class as `name_class` and `class_id`, the same fields by which the
          // section step below names and matches it.
          label: ({ name_class }) => name_class,
          id: ({ class_id }) => class_id,
          from: { ...usual, path: paths.TeacherClassWithEmpid_api, json: ['employee_id'] },
        },
        section: {
          ...section,
          several: true,
          // Section A of two ticked classes would otherwise be listed twice under the same words.
          label: (row) => withPlace(sectionName(row), row),
          from: within(
            'class',
            { ...usual, path: paths.TeacherSection_api, json: ['employee_id', 'class_id', 'institute_id'] },
            (row, { class_id }) => same(row.class_id ?? row.SectionRef?.class_id, class_id),
            ({ name_class }) => name_class,
          ),
        },
        student: {
          ...student,
          several: true,
          // Asks by the `SectionRef` of the ticked rows, not by the ids of the rows, and hands
          // them over as one JSON text.
          from: (place, { section: ticked }) =>
            askPickList(
              { ...usual, path: paths.TeacherGetAllStudentGroup_api, form: ['SectionRef'], rows: students },
              { ...place, SectionRef: JSON.stringify(ticked.map(({ SectionRef }: Row) => SectionRef)) },
            ),
        },
      },
      sends: { RoleValue: 'select_students' },
    },
  },
};

/** The staff of a department. */
const ofDepartment = (departments: string, staff: string): ChoiceLists<string> => ({
  stream: { ...department, from: { ...usual, path: departments, form: ['institute_id', 'user_type'] } },
  employee: {
    ...employee,
    from: { ...usual, path: staff, form: ['institute_id', 'department_id', 'user_type'], rows: employees },
  },
});

/** To one person, by the place in the school. */
const toOne: RecipientWay = {
  title: 'INDIVIDUAL_TEXT',
  kinds: {
    employee: {
      name: 'Faculty',
      steps: ofDepartment(paths.TeacherEmployeeDepartment_api, paths.TeacherGetAllEmployee_api),
      sends: {},
    },
    student: {
      name: 'Student',
      steps: {
        class: {
          ...ofClass,
          // Here the name sits in `ClassRef` while the id is on the row itself, unlike the class
          // rows of `toGroup`.
          label: ({ ClassRef }) => ClassRef?.class_name,
          id: ({ class_id }) => class_id,
          from: { ...usual, path: paths.SelectClass_api, form: ['institute_id', 'employee_id'] },
        },
        section: {
          ...section,
          label: sectionName,
          id: ({ section_id }) => section_id,
          from: { ...usual, path: paths.TeacherAllSectionEmployee_api, form: ['employee_id', 'class_id'] },
        },
        student: {
          ...student,
          from: { ...usual, path: paths.TeacherGetAllStudent_api, form: ['class_id', 'section_id'], rows: students },
        },
      },
      sends: {},
    },
    nonteaching_staff: {
      name: 'NonTeaching staff',
      steps: ofDepartment(paths.TeacherNonTeachingDepartment_api, paths.TeacherNonTeachingEmployeeList_api),
      sends: {},
    },
  },
};

/**
 * The order of the spreads counts: `orNobody` may override `usual`, and `path` and `rows` override
 * both.
 */
const found = (rows: PickList['rows']): PickList => ({ ...usual, ...orNobody, path: paths.TeacherSearchAll_api, rows });
/**
 * In all three searches the name in `field` also stands in `form`, so the two have to change
 * together.
 */
const byMobile = (rows: PickList['rows']): NumberSearch => ({
  prompt: 'MOBILE_NO_TEXT',
  field: 'mobileNo',
  list: { ...found(rows), form: ['institute_id', 'user_type', 'mobileNo'] },
});
const byCode: NumberSearch = {
  prompt: 'EMPLOYEE_CODE_TEXT',
  field: 'employee_code',
  list: { ...found(employees), form: ['institute_id', 'employee_code', 'user_type'] },
};
const byRegister: NumberSearch = {
  prompt: 'GR_NO_TEXT',
  field: 'GrNo',
  list: { ...found(students), form: ['institute_id', 'GrNo', 'user_type'] },
};

/** The server comments on what it found. */
const commented: Source = async (place, chosen) => {
  // The server's words replace the usual `tell` only if there are both rows and a text. An empty
  // list counts as rows here; an answer with `null` rows goes on untouched, with its own `tell`.
  const got = await whoHasIt(place, chosen);
  const { message: text } = got;
  return got.rows && text ? { ...got, tell: () => notice(text) } : got;
};

/**
 * Both kinds of staff search alike, by mobile number or employee code. They differ in name and in
 * whether the server's comment is shown.
 */
const staffByNumber = (name: string, from: Source): RecipientKind => ({
  name,
  steps: { number, employee: { ...employee, from } },
  numbers: { searches: [byMobile(employees), byCode], missing: 'INSERT_EMPLOYEE_NO_OR_MOBILE', say: notice },
  sends: {},
});

/** To one person, by a number. */
const byNumber: RecipientWay = {
  title: 'SEARCH_BY_GR_TEXT',
  kinds: {
    faculty: staffByNumber('Faculty', whoHasIt),
    student: {
      name: 'Student',
      steps: { number, student: { ...student, from: commented } },
      numbers: { searches: [byMobile(students), byRegister], missing: 'INSERT_GR_NO_OR_MOBILE_NO', say: notice },
      sends: {},
    },
    nonteaching_staff: staffByNumber('NonTeaching staff', commented),
  },
};

export const staffWays = [toGroup, toOne, byNumber];

/**
 * A student picks no kind or department: the list is asked by the class and section alone.
 */
export const studentWays = oneTeacher(
  { ...usual, path: paths.EmployeeListForStudent_api, form: ['class_id', 'section_id'], rows: teachersOfClass },
  paths.GetEmployeeListCompose_api,
  {},
);
