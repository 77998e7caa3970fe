/*
 * Answers the earlier client, which uses other paths and expects other shapes for the same data.
 * Where a current handler or helper exists, its result is reused: some routes point straight at
 * it, others reshape its reply, as items does for posted work and the news route for news.
 * Circulars are kept only here, in world.items.notices, where publish writes them and the viewing
 * routes filter them. Tasks stay in the list of tasksIn, and tasksWhere flattens them to one row
 * per assignee. A change to a shared handler therefore reaches this client too.
 */
import { classes } from './classes';
import { PASSWORD } from './entrance';
import { CLASSWORK, HOMEWORK } from './homework';
import { NOTES, SYLLABUS } from './lessons';
import { news } from './news';
import { add, type Kind, keepFile, list } from './posts';
import { type Ask, ok, page, type Route, type Routes, refuse } from './reply';
import { add as addTask, tasks, tasksIn } from './tasks';
import { byId, type Employee, emailOf, same, type User, type World, yearOf } from './world';

/** What the earlier client learns of its user when it signs in. */
export function olderLoginReply(user: User, world: World, origin: string) {
  // The user's institute has to exist, because its id and name are read below without a check.
  const institute = byId(world.institutes, user.institute_id)!;
  // A user may be a student, an employee or neither. Both lookups may come back empty, and the
  // fields taken from them then fall back to null.
  const student = byId(world.students, user.student_id);
  const employee = byId(world.employees, user.employee_id);
  // The department is the employee's own or else the student's stream, since streams serve as
  // departments here. An employee in department 3 and a student of stream 3 both get 3.
  return ok(
    {
      id: user.id,
      firstname: user.firstname,
      lastname: user.lastname,
      email: emailOf(user.username),
      address: '12 Harbour Street',
      profile_image: `${origin}resize/200x200/userprofile_images/${user.firstname}.png`,
      default_language: 'en',
      userRoles: { roles: user.role },
      employee_id: user.employee_id ?? null,
      institute_id: user.institute_id,
      academic_id: yearOf(institute.id),
      department_id: employee?.department_id ?? student?.stream_id ?? null,
      class_id: student?.class_id ?? null,
      section_id: student?.section_id ?? null,
      students_id: student?.id ?? null,
      instituteRef: {
        name: institute.name,
        logo: `${origin}resize/800x400/institute_logo/Veltmoor.png`,
        phone: '555-0199',
      },
    },
    { message: 'Welcome back' },
  );
}

/** What is taught in a class, which the request names. */
const subjectsOf = ({ fields, world }: Ask) => {
  // The class only leads to its institute, and all subjects of that institute come back, whatever
  // the class. An unknown class id throws here.
  const { institute_id } = byId(world.classes, fields.class_id)!;
  return world.subjects.filter((one) => one.institute_id === institute_id);
};

/**
 * Renames id to subject_id, the key that this client reads. The route without an employee wraps
 * subjects differently: subject 3 becomes a row with id 7003 and subject_id 3.
 */
const subject = ({ id, subject_name }: World['subjects'][number]) => ({ subject_id: id, subject_name });

/** A page of items, with their day alone and the whole addresses of their files. */
const items =
  (kind: Kind): Route =>
  (ask) => {
    // The shared list handler does the choosing of items. Its reply also carries the address that
    // goes before file names, and the cast spells out the two parts used here.
    const reply = list(kind)(ask) as { data: Record<string, any>[]; attachment: string };
    // The two parts are joined with nothing in between, so the address has to bring its own
    // closing slash.
    const whole = (name: string) => reply.attachment + name;
    // A created_at of 2026-03-05T08:00:00.000Z becomes 2026-03-05. Items may have a list of
    // attachments, a single syllabus file or neither, and what is missing stays missing. New
    // objects are built, so the stored items keep their full time and bare names.
    const data = reply.data.map(({ attachments, upload_syllabus, ...item }) => ({
      ...item,
      created_at: item.created_at.slice(0, 10),
      attachments: attachments?.map(whole),
      upload_syllabus: upload_syllabus && whole(upload_syllabus),
    }));
    // The other parts of the reply stay as list made them; only the rows are exchanged.
    return { ...reply, data };
  };

/**
 * The name is also a key in world.items: the route for the lesson planning number reads the first
 * entry under it and answers null when there is none.
 */
const LESSON: Kind = {
  name: 'LessonOfOne',
  folder: 'lesson_planning_attachment',
  // Picks the three lesson fields out of a request and leaves the rest of it aside.
  more: ({ fields: { lecture_topic, lecture_code, lesson_planning_no } }) => ({
    lecture_topic,
    lecture_code,
    lesson_planning_no,
  }),
};
/**
 * Has no fields of its own, so it needs just a name and a folder.
 */
const ASSIGNMENT: Kind = { name: 'Assignment', folder: 'assignment_attachment' };

/** An employee as items name them, with the address of their photo. */
const shown = (one: Employee | null | undefined, origin: string) =>
  one && { ...one, employee_image: `${origin}resize/200x200/userprofile_images/${one.employee_image}` };

/** Takes in a circular. */
const publish: Route = (ask) => {
  const { fields, files, world, origin } = ask;
  // Only the first file counts. Without one this is undefined, and so is the address below, which
  // the student's view turns into an empty list.
  const file = files[0] && keepFile(ask, 'circular_attachment', files[0]);
  // The request's fields are copied first, so the values below replace them. The sections become
  // text because the student's view splits them at commas: [4,5] is kept as '4,5' and reaches
  // sections 4 and 5. The employee, stream and class are looked up now and stored with the
  // circular.
  const notice = {
    ...fields,
    section_id: String(fields.section_id),
    // So the server keeps a date that was never chosen.
    circular_date: fields.circular_date === 'null' ? '0000-00-00' : fields.circular_date,
    circular_attachment: file && `${origin}assets/uploads/circular_attachment/${file}`,
    EmployeeRef: shown(byId(world.employees, fields.employee_id), origin),
    DepartmentRef: byId(world.streams, fields.department_id),
    ClassRef: byId(world.classes, fields.class_id),
  };
  // The newest circular stands first, and the route for the circular number relies on that when it
  // reads entry 0. The list has no starting content, hence the empty fallback.
  world.items.notices = [notice, ...(world.items.notices ?? [])];
  return ok();
};

/** A row for each assignee. A student's names the teacher who gave the task. */
const tasksWhere =
  (fits: (row: any, task: ReturnType<typeof tasksIn>[number], fields: Ask['fields']) => boolean): Route =>
  ({ fields, world, origin }) =>
    page(
      tasksIn(world)
        .toReversed()
        .flatMap((task) => task.rows.filter((row) => fits(row, task, fields)))
        .map((row) => {
          // The row holds the giver's user id, which is not the employee id, so the search goes by
          // user_id.
          const giver = world.employees.find(({ user_id }) => user_id === row.uploaded_by);
          // A student's row gets the giver as its employee; any other row keeps the employee it
          // already names. Both are copies, so the photo address is never written back into the
          // stored task. If no employee has that user id, both fields are undefined.
          return row.student_id
            ? { ...row, employee_id: giver?.id, EmployeeRef: shown(giver, origin) }
            : { ...row, EmployeeRef: shown(row.EmployeeRef, origin) };
        }),
      fields,
    );

/** What only the earlier client asks. */
export const older: Routes = {
  'v1/users/login': ({ fields, world, origin }) => {
    // The username has to match exactly, including capitals.
    const user = world.users.find((one) => one.username === fields.username);
    if (!user || fields.password !== PASSWORD) return refuse('Wrong username or password');
    return olderLoginReply(user, world, origin);
  },

  'api/schooladmindashboard/getTotalNonTeachingStaffSummaryWithInstitute': () => ok(),

  'v1/subjectallocation/AllStreamFromEmployeeid': ({ fields, world }) =>
    ok(
      world.streams
        .filter(({ institute_id }) => same(institute_id, fields.institute_id))
        .map(({ id, department_name }) => ({ id: 7000 + id, department_id: id, stream_name: department_name })),
    ),
  'v1/subjectallocation/AllClassFromStreamid': ({ fields, world }) =>
    ok(
      world.classes
        .filter(({ stream_id }) => same(stream_id, fields.stream_id))
        .map(({ id, class_name }) => ({ id: 7000 + id, class_id: id, class_name })),
    ),
  /** Here nobody knows of semesters: a class that has them is taught in the first one. */
  'v1/subjectallocation/getSectionWithinEmployeeid': ({ fields, world }) =>
    ok(
      world.sections
        .filter(({ class_id }) => same(class_id, fields.class_id))
        .filter(({ semester_id }, _, [first]) => semester_id === first!.semester_id)
        .map(({ id, section_name }) => ({ section_id: id, section_name })),
    ),
  'v1/subjectallocation/SubjectFromClassAndSectionid': (ask) => ok(subjectsOf(ask).slice(0, 3).map(subject)),
  'v1/subjectallocation/SubjectFromClassAndSectionidForStudent': (ask) => ok(subjectsOf(ask).map(subject)),
  'v1/subjectallocation/SubjectFromClassAndSectionidWithoutEmployeeid': (ask) =>
    ok(subjectsOf(ask).map((one) => ({ id: 7000 + one.id, subject_id: one.id, SubjectRef: one }))),
  'v1/department//getDepartmentsWithinInstituteForTeachingStaff': ({ fields, world }) =>
    ok(world.streams.filter(({ institute_id }) => same(institute_id, fields.institute_id))),
  'v1/class/AllClassFromStreamid': ({ fields, world }) =>
    ok(world.classes.filter(({ stream_id }) => same(stream_id, fields.stream_id))),
  'v1/task/getSectionFromClassidForTaskapi': classes['api/task/getSectionFromClassidForTaskapi']!,

  'v1/homework/TeacherUploadHomework': add(HOMEWORK),
  'v1/homework/TeacherViewHomework': items(HOMEWORK),
  'v1/homework/StudentViewHomework': items(HOMEWORK),
  'v1/homework/PrincipalViewHomework': items(HOMEWORK),
  'v1/classwork/TeacherUploadClasswork': add(CLASSWORK),
  'v1/classwork/TeacherViewClasswork': items(CLASSWORK),
  'v1/classwork/StudentViewClasswork': items(CLASSWORK),
  'v1/classwork/PrincipalViewClasswork': items(CLASSWORK),
  'v1/notes/TeacherUploadStudyMaterial': add(NOTES),
  'v1/notes/TeacherViewStudyMaterial': items(NOTES),
  'v1/notes/StudentViewStudyMaterial': items(NOTES),
  'v1/syllabus/TeacherUploadSyllabus': add(SYLLABUS),
  'v1/syllabus/TeacherViewSyllabus': items(SYLLABUS),

  'v1/lessonplanning/getLessonPlanningNumber': ({ world }) => ok(world.items[LESSON.name]?.[0] ?? null),
  'v1/lessonplanning/InsertDataLessionApi': add(LESSON),
  'v1/lessonplanning/TeacherViewLesson': items(LESSON),
  'v1/lessonplanning/StudentViewLesson': items(LESSON),
  'v1/assignment/TeacherUploadAssignment': add(ASSIGNMENT),
  'v1/assignment/TeacherViewAssignment': items(ASSIGNMENT),
  'v1/assignment/StudentViewAssignment': items(ASSIGNMENT),

  'v1/circular/getCircularNumber': ({ world }) => ok(world.items.notices?.[0] ?? null),
  'v1/circular/TeacherUploadCircular': publish,
  'v1/circular/PrincipalUploadCircular': publish,
  'v1/circular/TeacherViewCircular': ({ fields, world }) =>
    page(
      (world.items.notices ?? []).filter((one) => same(one.employee_id, fields.employee_id)),
      fields,
    ),
  'v1/circular/PrincipalViewCircular': ({ fields, world }) =>
    ok((world.items.notices ?? []).filter((one) => same(one.institute_id, fields.institute_id))),
  'v1/circular/StudentViewCircular': ({ fields, world }) =>
    ok(
      (world.items.notices ?? [])
        .filter((one) => one.section_id.split(',').includes(String(fields.section_id)))
        .map(({ circular_attachment, ...one }) => ({ ...one, mul_attachment: [circular_attachment ?? []].flat() })),
    ),

  'v1/task/AllPriority': tasks['api/task/AllPriority']!,
  'v1/task/AllStatus': tasks['api/task/AllStatus']!,
  'v1/task/getTaskNumber': tasks['api/task/getTaskNumber']!,
  'v1/task/getClassWithinInstitute': ({ fields, world }) =>
    ok(world.classes.filter(({ institute_id }) => same(institute_id, fields.institute_id))),
  'v1/task/UploadTask': addTask,
  'v1/task/PrincipalViewTaskFromInstitute': tasksWhere((_row, task, fields) =>
    same(task.institute_id, fields.institute_id),
  ),
  'v1/task/TeacherViewTask': tasksWhere((row, _task, fields) => same(row.uploaded_by, fields.uploaded_by)),
  'v1/task/StudentViewTaskAssignByTeacher': tasksWhere((row, _task, fields) => same(row.student_id, fields.student_id)),

  'v1/news/FetchNewsFrominstituteid': (ask) => {
    // The current news handler does the choosing and paging, so this route needs the same
    // institute, page and size in its request.
    const reply = news['api/news/FetchNewsFrominstituteid']!(ask) as { data: { news_attachments: string }[] };
    // An empty name stays empty, so news without a file does not get the address of the bare
    // folder.
    const whole = (name: string) => name && `${ask.origin}assets/uploads/news_attachments/${name}`;
    // The author is blanked in the copies only; the stored news keeps its UsersRef.
    return ok(reply.data.map((one) => ({ ...one, UsersRef: null, news_attachments: whole(one.news_attachments) })));
  },
};
