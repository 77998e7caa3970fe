import { resizedUrl } from '@/core/settings';
import { cardRows, dateBubble } from '@/ui/cardRows';
import { type AcademicItemRecord, itemDetails, semesterOf } from '../items/items';

interface LessonPlanItem extends AcademicItemRecord {
  lecture_code: string;
  lecture_topic: string;
}

/** A numbered plan. All that its topics share stands on the first of them. */
export interface LessonPlan extends LessonPlanItem {
  items: LessonPlanItem[];
  codes: string;
  topics: string;
}

/** Makes a plan out of what the server sends; some lists call its topics otherwise. */
export function planOf(row: {
  id: number;
  lesson_planning_details?: LessonPlanItem[];
  lessonPlanning123?: LessonPlanItem[];
}) {
  const items = row.lesson_planning_details ?? row.lessonPlanning123 ?? [];
  return {
    ...items[0],
    id: row.id,
    items,
    codes: items.map((item) => item.lecture_code).join(','),
    topics: items.map((item) => item.lecture_topic).join(','),
  } as LessonPlan;
}

/** The card of a plan in the lists of staff; a plan without topics has none. */
export const planCard = (plan: LessonPlan) =>
  plan.items.length
    ? {
        ...dateBubble(plan.created_at),
        ...cardRows(
          ['LISTITEM_LECTURETOPIC_TEXT', plan.topics],
          ['LISTITEM_LECTURECODE_TEXT', plan.codes],
          ['LISTITEM_SUBJECT_TEXT', plan.SubjectRef.subject_name],
          ['LISTITEM_CLASS_TEXT', plan.ClassRef.class_name],
          ['LISTITEM_SECTION_TEXT', plan.SectionRef.section_name],
          ['SEMESTER', semesterOf(plan)],
        ),
      }
    : null;

/** What the detail screen is handed of a plan. The teacher's picture is stored by its name. */
export const planDetails = (plan: LessonPlan) => {
  const picture = plan.EmployeeRef.employee_image;
  return {
    ...itemDetails(plan),
    Title: plan.topics,
    Discription: null,
    codes: plan.codes,
    LessonArray: plan.items,
    TeacherImage: picture ? resizedUrl('200x200', 'userprofile_images', picture) : null,
    Attachments: plan.attachments,
  };
};
