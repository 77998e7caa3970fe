/*
 * Answers the office's questions about institutes, classes, sections, students and sign-ins from
 * the tables in world. Handlers pick the rows that fit the request, often with inInstitute, add
 * the records that their ids point to, and reply through ok, or through page where the client asks
 * for pages. The photo upload is the one request here that changes stored data, and studentRecord
 * shows the new photo from then on. The online admission form is a plain web page that handles its
 * own submission in the browser.
 */
import { html } from '../src/core/html';
import { keepFile } from './posts';
import { type Ask, ok, page, type Routes, refuse, webPage } from './reply';
import { byId, type Student, same, type World } from './world';

/**
 * Works for any table whose rows carry their institute's id. Sections do not, which is why they
 * are looked up through their class further down.
 */
const inInstitute = <Row extends { institute_id: number }>(rows: Row[], institute_id: unknown) =>
  rows.filter((row) => same(row.institute_id, institute_id));

/** A student as the office keeps them. Some have no photo yet. */
export const studentRecord = (student: Student, world: World) => ({
  ...student,
  email_id: `${student.first_name.toLowerCase()}@veltmoor.example`,
  permanent_address: `${student.roll_number} Harbour Street, behind the old mill & the bridge`,
  student_image: (student as { student_image?: string }).student_image ?? null,
  ClassRef: byId(world.classes, student.class_id),
  SemesterRef: byId(world.semesters, student.semester_id),
  SectionRef: byId(world.sections, student.section_id),
});

const listed = ({ fields, world }: Ask) => {
  // Both objects have to be in the request, even if empty: filter holds the choices of the user,
  // query the institute.
  const { filter, query } = fields;
  // Only filled-in choices whose name ends in _id count. From class_id 4, an empty section_id and
  // a name 'x', just class_id 4 is left.
  const wanted = Object.entries(filter).filter(([name, value]) => value && name.endsWith('_id'));
  // A student has to match all the choices that are left. With none left, every one is true and
  // the whole institute is listed.
  const rows = inInstitute(world.students, query.institute_id).filter((student) =>
    wanted.every(([name, value]) => same((student as any)[name], value)),
  );
  return page(
    rows.map((student) => studentRecord(student, world)),
    fields,
  );
};

/**
 * The first class of the institute differs on purpose of the data: it has no shift and a minimum
 * attendance of 0, where the others have their shift and 75. The position counts within the
 * institute, not within world.classes.
 */
const classes = ({ fields, world }: Ask) =>
  page(
    inInstitute(world.classes, fields.institute_id).map((one, at) => ({
      ...one,
      DepartmentRef: byId(world.streams, one.stream_id),
      ShiftRef: at ? byId(world.shifts, one.shift_id) : null,
      code: `C${one.id}`,
      syllabusNameRef: { syllabus_name: 'National' },
      minimum_attendance_percentage: at ? 75 : 0,
    })),
    fields,
  );

/**
 * The page number comes as page in this request, while the reply helper is given it as pages,
 * hence the small object at the end instead of fields.
 */
const sections = ({ fields, world }: Ask) =>
  page(
    world.sections.flatMap((section) => {
      // A section knows its institute, stream and shift only through its class, so each section
      // needs a class that exists.
      const of = byId(world.classes, section.class_id)!;
      // An empty array makes flatMap drop the section, so choosing and building happen in one
      // pass.
      if (!same(of.institute_id, fields.institute_id)) return [];
      return [
        {
          ...section,
          semester_enable: of.semester_enable,
          DepartmentRef: byId(world.streams, of.stream_id),
          ShiftRef: byId(world.shifts, of.shift_id),
          SemesterRef: byId(world.semesters, section.semester_id),
          max_num_students: 40,
        },
      ];
    }),
    { pages: fields.page },
  );

/** The last logins of everybody, the newest first. */
const logins = ({ fields, world }: Ask) => {
  // The rows below take turns among seven users, so the institute needs at least seven; with
  // fewer, reading a username from undefined throws.
  const users = inInstitute(world.users, fields.query.institute_id).slice(0, 7);
  // Fourteen sign-ins, each an hour before the last, so every one of the seven users appears
  // twice. The newest has no logout time yet; the others end ten minutes after they began.
  const rows = Array.from({ length: 14 }, (_, at) => {
    const { username } = users[at % 7]!;
    return {
      id: at + 1,
      UsersRef: { username },
      login_time: new Date(Date.now() - at * 3_600_000).toISOString(),
      logout_time: at ? new Date(Date.now() - at * 3_600_000 + 600_000).toISOString() : null,
      ip_address: `10.0.0.${at + 2}`,
      browser_name: 'Quorvasch',
      platform: 'Android',
      device_type: 'mobile',
      login_string: `${username} "${at}"`,
    };
  });
  return page(rows, fields);
};

/** How the school is laid out, who its students are, and who has signed in. */
export const office: Routes = {
  'api/institutiondetails/getInstituteDetailsForPrinciple': ({ fields, world, origin }) =>
    ok(
      world.institutes
        .filter(({ id }) => same(id, fields.institute_id))
        .map(({ name }) => ({
          name,
          logo: `${origin}resize/200x200/logo/School.png`,
          address: '1 Harbour Street, in the courtyard behind the old customs house, Veltmoor',
          mobile: '555-0100',
          email: 'office@veltmoor.example',
          admin_contact_person: 'Ruth Adeyemi',
          language_code: 'en,hi',
          CityRef: { city_name: 'Veltmoor' },
          CountryRef: { country_name: 'Norland' },
        })),
    ),
  'api/department/getStreamAndDepartmentsWithInstituteWisePrincipal_mobile': ({ fields, world }) =>
    page(
      inInstitute(world.streams, fields.institute_id).map((stream, at) => ({
        ...stream,
        department_type: at ? '0' : 1,
      })),
      fields,
    ),
  'api/designation/getDesignationWithInstituteWisePrincipal': ({ fields }) =>
    page(
      ['Head of School', 'Teacher', 'Librarian'].map((designation_name, id) => ({ id, designation_name })),
      fields,
    ),
  'api/academicyeardetail/AcademicYearDetails': () =>
    ok([2026, 2024, 2025].map((year) => ({ start_year: year, end_year: year + 1, status: year === 2026 ? 1 : '0' }))),
  'api/financialyeardetail/FinancialYear': () =>
    ok(
      [2026, 2025].map((year) => ({ start_date: `${year}-04-01`, end_date: `${year + 1}-03-31`, status: year - 2025 })),
    ),
  'api/class/getClassWithInstituteWisePrincipal_mobile': classes,
  'api/common/getClassWithInstituteWisePrincipal_mobile': classes,
  'api/section/getSectionWithInstituteWisePrincipal_mobile': sections,

  'api/admissions/students_mobile': listed,
  'api/admissions/updateStudentImagefromMobile': (ask) => {
    const student = byId(ask.world.students, ask.fields.id);
    // Both the student and a file are needed, and the check comes first so that a refused request
    // stores nothing.
    if (!student || !ask.files[0]) return refuse('This photo belongs to nobody');
    // The name goes onto the student object in world itself, where studentRecord finds it. A later
    // upload replaces it.
    Object.assign(student, { student_image: keepFile(ask, ask.fields.uploadpath, ask.files[0]) });
    return ok();
  },
  'api/admissions/getAdmissionReport': ({ fields, world }) =>
    ok(
      inInstitute(world.classes, fields.institute_id)
        .filter(({ id }) => !fields.class_id || same(id, fields.class_id))
        .map((ClassRef) => ({
          ClassRef,
          classdata: world.students
            .filter(
              ({ class_id, section_id }) =>
                same(class_id, ClassRef.id) && (!fields.section_id || same(section_id, fields.section_id)),
            )
            .map((_, at) => ({ is_new_student: [1, 0, '1', null, ''][at % 5] })),
        })),
    ),
  'v1/admissions/PrincipalViewStudentList': ({ fields, world, origin }) => {
    const { section_id, institute_id } = fields;
    // A section narrows the list by itself, without a look at the institute. Without one, all
    // students of the institute are listed.
    const students = section_id
      ? world.students.filter((one) => same(one.section_id, section_id))
      : inInstitute(world.students, institute_id);
    // The photo is set after the record is spread in, so it replaces the stored one. Ids divisible
    // by three get none: student 9 has null, student 10 an address.
    return ok(
      students.map((student) => ({
        ...studentRecord(student, world),
        student_image: student.id % 3 ? `${origin}resize/150x150/userprofile_images/${student.first_name}.png` : null,
      })),
    );
  },

  'api/department/fetchDepartmentsWithinInstituteForTeachingStaff/': ({ tail, world }) =>
    ok(inInstitute(world.streams, tail)),
  'api/loged_user_detail/fetchlogeduserdata': logins,
  'admin/onlineadmission/': () =>
    webPage(html`<!doctype html>
<title>Online Admission</title>
<meta name="viewport" content="width=device-width">
<h1>Join our school</h1>
<form onsubmit="if (confirm('Send your application?')) receipt.click(); return false">
<label>Name <input name="name"></label> <button>Send</button>
<a id="receipt" download="Receipt.txt" href="data:text/plain,Thank you"></a></form>`),
};
