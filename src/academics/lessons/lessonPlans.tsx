import { recordsIn } from '@/core/records';
import { resizedUrl } from '@/core/settings';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import type { AcademicItemRecord } from '../posts/items';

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
  const items: LessonPlanItem[] = recordsIn(row.lesson_planning_details ?? row.lessonPlanning123);
  return {
    ...items[0],
    id: row.id,
    items,
    codes: items.map((item) => item.lecture_code).join(','),
    topics: items.map((item) => item.lecture_topic).join(','),
  } as LessonPlan;
}

interface Card {
  plan: LessonPlan;
  more: CardLine[];
  onPress: () => void;
}

/** The card of a plan; a plan without topics has none. */
export const PlanCard = ({ plan, more, onPress }: Card) =>
  plan.items.length > 0 && (
    <TimelineCard
      date={plan.created_at}
      lines={[
        ['LISTITEM_LECTURETOPIC_TEXT', plan.topics],
        ['LISTITEM_LECTURECODE_TEXT', plan.codes],
        ['LISTITEM_SUBJECT_TEXT', plan.SubjectRef?.subject_name],
        ...more,
      ]}
      onPress={onPress}
    />
  );

/** What the detail screen is told of a plan beside what every item has. The teacher's picture is stored by its name. */
export const planDetails = (plan: LessonPlan) => {
  const picture = plan.EmployeeRef?.employee_image;
  return {
    Title: plan.topics,
    Discription: null,
    codes: plan.codes,
    LessonArray: plan.items,
    TeacherImage: picture ? resizedUrl('200x200', 'userprofile_images', picture) : null,
    Attachments: plan.attachments,
  };
};
