/*
 * Lesson plan lists for staff and students, in which `planOf` turns the server's rows into plans
 * and `PlanCard` draws them. The teacher's list asks its own address with the signed-in user's
 * ids; the institute's and the students' lists share `path` and leave the asking to common
 * helpers. Tapping a staff card opens the detail screen under the header the list was given, so
 * that header has to travel from the list's title to `staffCard`.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native';
import { askPage } from '@/core/pages';
import type { PickList } from '@/core/pickList';
import { adminChoices, headChoices, teacherChoices } from '@/core/roleChoices';
import { type SceneParams, scenes } from '@/core/scenes';
import { NO_FILTER } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { FilteredList } from '@/ui/FilteredList';
import { theme } from '@/ui/theme';
import { useAddButton } from '@/ui/useAddButton';
import { ClassItemList } from '../posts/ClassItemList';
import { openItem, semesterOf } from '../posts/items';
import { subjectsOfTeacher } from '../posts/subjects';
import { teacherPage } from '../posts/teacherPage';
import { useInstitutePosts } from '../posts/useInstitutePosts';
import { type LessonPlan, PlanCard, planDetails, planOf } from './lessonPlans';

/**
 * Used for the institute's permissions and the student list. The permission names further down are
 * spelled out in full, so a change here doesn't reach them.
 */
const keyword = 'LESS_PLANNING';
const path = 'api/lessonplanning';

/** The card of a plan in the lists of staff. */
const staffCard = (header: string) => (plan: LessonPlan) => (
  <PlanCard
    plan={plan}
    more={[
      ['LISTITEM_SECTION_TEXT', plan.SectionRef?.section_name],
      ['SEMESTER', semesterOf(plan)],
      ['LISTITEM_CLASS_TEXT', plan.ClassRef?.class_name],
    ]}
    onPress={() => openItem(header, plan, { ...planDetails(plan), stream: plan.StreamRef?.department_name })}
  />
);

/** The sections of a class that a teacher has been given. */
const sectionsOfTeacher: PickList = {
  path: 'api/subjectallocation/getSectionWithinEmployeeid',
  form: ['academic_year_id', 'class_id', 'employee_id'],
  // `id` stands after the spread so that it wins over an `id` of the row itself: a row with `id` 9
  // and `section_id` 4 is chosen as 4.
  rows: (rows) => rows.map((row: { section_id: number }) => ({ ...row, id: row.section_id })),
};

/** A teacher's own lesson plans. */
export function LessonPlanTeacherListScreen({ title }: { title: string }) {
  const { institute_id, academic_year_id, employee_id } = useWhose();
  // The form is put together anew for each page and filter. What `teacherPage` returns is spread
  // last, so it would replace one of the user's ids of the same name.
  const list = usePagedList(
    (pages, by) =>
      askPage(
        {
          path: 'api/lessonplanning/TeacherViewLesson',
          form: { institute_id, academic_year_id, employee_id, ...teacherPage(pages, by) },
        },
        { read: planOf },
      ),
    NO_FILTER,
  );
  // The dark box appears only while `asking` is above 1: at 1 nothing is drawn here, at 2 it lies
  // over the rows already shown. `section` follows the spread for a reason too, as it must replace
  // the one in `teacherChoices`.
  return (
    <View style={styles.page}>
      <FilteredList
        list={list}
        choices={{ ...teacherChoices, section: sectionsOfTeacher }}
        renderItem={staffCard(title)}
      />
      {list.asking > 1 && (
        <View style={styles.more}>
          <ActivityIndicator size="large" color={theme.accent} />
          <Text style={styles.text}>{t('LOADING_MORE_TEXT')}</Text>
        </View>
      )}
    </View>
  );
}

/** The lesson plans of the institute, for a principal, and for an administrator, who starts from a teacher. */
function LessonPlanInstituteList(launch: SceneParams['lessonacd']) {
  const { role } = useWhose();
  const permission = usePermissions(keyword);
  const list = useInstitutePosts(path, { read: planOf });
  // The same `launch` goes on to the upload screen, which needs it once a plan is saved.
  useAddButton(launch, permission.of('LESS_PLANNING_Create'), () => scenes.open('admLessonUpload', launch), list);
  // Only an administrator gets `subjectsOfTeacher` in place of the usual subjects; any other role
  // falls to `headChoices`.
  return (
    <FilteredList
      list={list}
      choices={role === 'SCH_ADMIN' ? { ...adminChoices, subject: subjectsOfTeacher } : headChoices}
      permission={permission.of('LESS_PLANNING_Show')}
      renderItem={staffCard(launch.title)}
    />
  );
}

/**
 * One component under two names, so a change to it alters both screens.
 */
export {
  LessonPlanInstituteList as LessonPlanAdminListScreen,
  LessonPlanInstituteList as LessonPlanPrincipalListScreen,
};

/** The lesson plans of a student's class. */
export const LessonPlanStudentListScreen = ({ title }: { title: string }) => (
  <ClassItemList
    title={title}
    keyword={keyword}
    path={path}
    bySubject
    unsigned
    read={planOf}
    renderItem={(plan, open) => (
      <PlanCard plan={plan} more={[['LISTITEM_SECTION_TEXT', plan.SectionRef?.section_name]]} onPress={open} />
    )}
    details={planDetails}
  />
);

/**
 * `top: '50%'` sets the box's upper edge at the middle, and the margin of -70, half of its height
 * of 140, centres it: on a page 800 high it reaches from 330 to 470. Without `pointerEvents:
 * 'none'` it would catch touches meant for the list beneath.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  more: {
    position: 'absolute',
    top: '50%',
    alignSelf: 'center',
    width: 140,
    height: 140,
    marginTop: -70,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(0,0,0,0.75)',
    pointerEvents: 'none',
  },
  text: { color: 'white' },
});
