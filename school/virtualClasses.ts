/*
 * Keeps the planned online classes and answers the requests that list, add, check and start them.
 * They live in one list of the world's items, which classesOf makes on first use with one class
 * for each institute. Lookups go through within, which narrows the list to an institute, and
 * through find, which then picks a meeting by its id. New classes are pushed to the end and listed
 * reverses the order, so the newest is shown first; status changes are written straight into the
 * stored entry.
 */
import { ok, page, type Routes, refuse } from './reply';
import { same, type World } from './world';

interface VirtualClass {
  institute_id: number;
  virtual_class_no: number;
  section_id: unknown[];
  /** Nobody: the whole of its sections. */
  student_id: unknown[];
  /**
   * The meeting itself stands in a list of its own; the code here writes one entry and reads the
   * first.
   */
  VirtualClasses: { meeting_id: string; status: string; meeting_status: string; create_by: number }[];
}

/** A teacher of each institute has planned one for the first section. */
const classesOf = (world: World): VirtualClass[] =>
  (world.items.virtualClasses ??= world.institutes.map(({ id }) => {
    // The world adds an institute's teacher before its other accounts, and the students of its
    // first section before the rest. The first match is thus that teacher and that section: 1005
    // for institute 1.
    const ofInstitute = ({ institute_id }: { institute_id: number }) => institute_id === id;
    return {
      institute_id: id,
      virtual_class_no: 1,
      section_id: [world.students.find(ofInstitute)!.section_id],
      student_id: [],
      VirtualClasses: [
        {
          meeting_id: 'Questions before the exam',
          status: 'Scheduled',
          meeting_status: '1',
          create_by: world.users.find(ofInstitute)!.id,
        },
      ],
    };
  }));

const within = (world: World, institute_id: unknown) =>
  classesOf(world).filter((one) => same(one.institute_id, institute_id));

const find = (world: World, institute_id: unknown, meeting_id: unknown) =>
  within(world, institute_id).find(({ VirtualClasses: [entry] }) => same(entry!.meeting_id, meeting_id));

/**
 * toReversed makes a copy. Reversing the stored list in place would flip its order with each
 * request.
 */
const listed = (classes: VirtualClass[], { pagination }: Record<string, any>) =>
  page(classes.toReversed(), { pages: pagination.page });

export const virtualClasses: Routes = {
  'api/virtual_classes/fetchMeetingDetailWithinInstitute': ({ fields, world }) =>
    listed(within(world, fields.query.institute_id), fields),
  'api/virtual_classes/fetchStudentWiseMetting': ({ fields, world }) => {
    const { institute_id, section_id, student_id } = fields.query;
    // Named students take precedence over sections: a class that names any is shown to them alone,
    // even if others share its section. With an empty student list, as in the seeded class,
    // membership of a section decides.
    const invited = ({ section_id: sections, student_id: students }: VirtualClass) =>
      students.length ? students.some((id) => same(id, student_id)) : sections.some((id) => same(id, section_id));
    return listed(within(world, institute_id).filter(invited), fields);
  },
  'api/virtual_classes/updateMStatus': ({ fields, world }) => {
    const one = within(world, fields.institute_id).find((row) => same(row.virtual_class_no, fields.virtual_class_no));
    if (!one) return refuse('This class is not known');
    // This value decides whether updateMeetingStatus may start the class, which it does only for
    // the text 1.
    one.VirtualClasses[0]!.meeting_status = fields.meeting_status;
    return ok();
  },
  'api/virtual_classes/updateMeetingStatus': ({ fields, world }) => {
    const entry = find(world, fields.institute_id, fields.meeting_id)?.VirtualClasses[0];
    // An unknown meeting gives undefined here, so it is refused with the same message as an
    // inactive one. Starting leaves meeting_status alone, so a second start succeeds as well.
    if (entry?.meeting_status !== '1') return refuse('This class is not active');
    entry.status = 'Started';
    return ok([1]);
  },
  'api/virtual_classes/checkMeetingId': ({ fields, world }) =>
    find(world, fields.institute_id, fields.meeting_id) ? refuse('This meeting id is taken') : ok(),
  'api/virtual_classes/getVirtualClassNumber/': ({ fields, world }) =>
    ok({ virtual_class_no: Math.max(...within(world, fields.institute_id).map((one) => one.virtual_class_no)) }),
  'api/virtual_classes/addmeeting': ({ fields, world }) => {
    // The class number is taken as the request sends it, not counted here. The creator arrives as
    // createdby but is stored as create_by.
    const { institute_id, virtual_class_no, section_id, student_id, meeting_id, createdby } = fields;
    classesOf(world).push({
      institute_id,
      virtual_class_no,
      section_id,
      student_id,
      VirtualClasses: [{ meeting_id, status: 'Scheduled', meeting_status: '1', create_by: createdby }],
    });
    return ok();
  },
};
