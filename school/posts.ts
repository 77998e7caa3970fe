import { notificationsIn, tell } from './notifications';
import { type Ask, ok, page, type Route } from './reply';
import { byId, same } from './world';

/** Something to read for a newcomer: where it is posted, its title and its text. */
export type Sample = readonly [path: string, title: string, text: string];

/** What staff post to a class: homework, classwork, study material and so on differ only in what they carry. */
export interface Kind {
  /** The name under which the items lie in the school's world, and in notifications. */
  name: string;
  /** Where the server keeps their files. */
  folder: string;
  /** What an item has beside what all have. */
  more?: (ask: Ask) => object;
  /** The name under which a list gives the topics of each item, for items that have some. */
  rows?: string;
}

/** Keeps an uploaded file under a name that no other has. */
export function keepFile({ world }: Ask, folder: string, file: Ask['files'][number]) {
  const name = `${world.newId()}-${file.name}`;
  world.files.set(`assets/uploads/${folder}/${name}`, file);
  return name;
}

/** Takes in a new item and tells the students of its section. */
export const add =
  (kind: Kind): Route =>
  (ask) => {
    const { fields, files, world } = ask;
    const employee = byId(world.employees, fields.employee_id)!;
    const item = {
      id: world.newId(),
      title: fields.title,
      description: fields.description,
      created_at: new Date().toISOString(),
      submission_date: fields.submission_date,
      attachments: files.map((file) => keepFile(ask, kind.folder, file)),
      ...Object.fromEntries(
        [
          'institute_id',
          'employee_id',
          'department_id',
          'shift_id',
          'class_id',
          'semester_id',
          'section_id',
          'subject_id',
        ].map((field) => [field, fields[field]]),
      ),
      SubjectRef: byId(world.subjects, fields.subject_id),
      ClassRef: byId(world.classes, fields.class_id),
      SectionRef: byId(world.sections, fields.section_id),
      StreamRef: byId(world.streams, fields.department_id),
      DepartmentRef: byId(world.streams, fields.department_id),
      ShiftRef: byId(world.shifts, fields.shift_id),
      SemesterRef: byId(world.semesters, fields.semester_id),
      EmployeeRef: {
        ...employee,
        employee_image: `${ask.origin}resize/200x200/userprofile_images/${employee.employee_image}`,
      },
      ...kind.more?.(ask),
    };
    world.items[kind.name] = [item, ...(world.items[kind.name] ?? [])];
    const text = Object.entries(fields).find(([field]) => field.startsWith('Notification'))?.[1];
    const readers = world.students.filter((one) => same(one.section_id, fields.section_id));
    tell(world, readers, kind.name, item.id, item.title, text);
    return ok(item);
  };

/** A page of the items that the request asks for; what it leaves empty narrows nothing. */
export const list =
  (kind: Kind): Route =>
  ({ fields, world, origin }) => {
    const { query = fields, filter = {} } = fields;
    const wanted = {
      institute_id: query.institute_id,
      employee_id: filter.employee_id || query.employee_id,
      class_id: filter.class_id || query.class_id,
      section_id: filter.section_id || query.section_id,
      semester_id: filter.semester_id || query.semester_id,
      subject_id: filter.subject_id || query.subject_id,
      department_id: filter.department_id,
      shift_id: filter.shift_id,
    };
    const rows = (world.items[kind.name] ?? []).filter((item) =>
      Object.entries(wanted).every(([field, value]) => !value || same(item[field], value)),
    );
    const sent = kind.rows
      ? rows.map(({ topics, ...item }) => ({
          id: item.id,
          [kind.rows!]: topics.map((topic: object) => ({
            ...item,
            EmployeeRef: byId(world.employees, item.employee_id),
            ...topic,
          })),
        }))
      : rows;
    return page(sent, fields, { attachment: `${origin}assets/uploads/${kind.folder}/` });
  };

/** Who has read the notification of each item. */
export const counts =
  (kind: Kind): Route =>
  ({ world }) =>
    ok(
      (world.items[kind.name] ?? []).map(({ id }) => {
        const read = notificationsIn(world).filter(
          (one) => one.item?.kind === kind.name && one.item.id === id && one.read_status,
        );
        const tempArr = read.map((one) => ({ UsersRef: byId(world.users, one.user_id) }));
        return { id, count: tempArr.length, tempArr };
      }),
    );
