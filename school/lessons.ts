/*
 * Wires syllabus, study notes and lesson plans to the shared add and list handlers. Each Kind
 * carries what is special to its sort, such as a more function that derives extra fields from the
 * request, or a rows name. Lesson plans build on one base Kind, so adding and both lists share the
 * name Lesson.
 */
import { add, counts, type Kind, keepFile, list, type Sample } from './posts';
import { ok, type Routes } from './reply';
import { same } from './world';

export const SYLLABUS: Kind = {
  name: 'Syllabus',
  folder: 'syllabus_attachment',
  // Reads only the first file for upload_syllabus, which is null when none was sent.
  more: (ask) => ({
    department_id: ask.fields.stream_id,
    StreamRef: ask.world.streams.find(({ id }) => same(id, ask.fields.stream_id)),
    syllabus_instructions: ask.fields.syllabus_instructions,
    upload_syllabus: ask.files[0] ? keepFile(ask, 'syllabus_attachment', ask.files[0]) : null,
  }),
};

export const NOTES: Kind = {
  name: 'Notes',
  folder: 'notes_attachment',
  more: ({ fields: { type, url, urlname } }) => ({ type, url, urlname }),
};

/** A plan lists its topics, and all that they share stands on each of them. */
const plans = (name: string): Kind => ({ name: 'Lesson', folder: 'lesson_planning_attachment', rows: name });

export const lessonSamples: Sample[] = [
  ['api/syllabus', 'Autumn term', 'Numbers, fractions and first steps in geometry.'],
  ['api/notes/add', 'How to read a map', 'Scale, legend and north arrow on one sheet.'],
];

export const lessons: Routes = {
  'api/syllabus/TeacherUploadSyllabus': add(SYLLABUS),
  'api/syllabus': add(SYLLABUS),
  'api/syllabus/getSyllabus': list(SYLLABUS),

  'api/notes/TeacherUploadStudyMaterial': add(NOTES),
  'api/notes/add': add(NOTES),
  'api/notes': list(NOTES),
  'api/notes/notificationCount': counts(NOTES),

  'api/lessonplanning/getLessonPlanningNumber/': ({ world }) => {
    // Until a plan exists the list may be missing, and the answer is then null. The key has to
    // match the name that plans gives its Kind.
    const [last] = world.items.Lesson ?? [];
    return ok(last ? { lesson_planning_no: last.lesson_planning_no } : null);
  },
  'api/lessonplanning/add': add({
    ...plans(''),
    // items arrives as JSON text, and text that does not parse throws here.
    more: ({ fields }) => ({ lesson_planning_no: fields.lesson_planning_no, topics: JSON.parse(fields.items) }),
  }),
  'api/lessonplanning/TeacherViewLesson': list(plans('lessonPlanning123')),
  'api/lessonplanning': list(plans('lesson_planning_details')),
};
