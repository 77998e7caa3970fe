/*
 * Lists a student's online exams and lets one be started from its card. ExamStudentListScreen
 * supplies the request, the lines and the rules; ExamList turns them into cards and knows nothing
 * of roles or permissions. Choosing to attend in a card's ExamOptionMenu runs confirm, which
 * checks whether the exam is open and asks the student, and a yes opens the attend scene with all
 * that the start screen needs.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { askPage, pagination, studentQuery } from '@/core/pages';
import { isOne } from '@/core/records';
import { type SceneParams, scenes } from '@/core/scenes';
import { type Page, usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { showAlert } from '@/platform/alerts';
import { ActionSheet } from '@/ui/ActionSheet';
import { type CardLines, FactCard } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { type ExamBag, isOpen, type OnlineExamRecord } from './exams';

/**
 * Keyed by the role of the user. A role without an entry gets an empty list, and no request is
 * sent.
 */
const PATHS: Record<string, string> = {
  SCH_STUDENT: 'api/exam/getExamWithinInstituteForStudent',
  SCH_PARENT: 'api/exam/getExamOFStudentOrApplicantWithinInstitute',
};

interface ListProps {
  title: string;
  /**
   * Called with a page number, which the student list passes to pagination to build its request.
   */
  ask: (pages: number) => Promise<Page<OnlineExamRecord>>;
  lines: (exam: OnlineExamRecord) => CardLines;
  /** What the start screen is told beside the exam's own record. */
  details: (exam: OnlineExamRecord) => Pick<ExamBag, 'starttime' | 'endtime' | 'academic_year_id'>;
  /** Whether a card offers to attend its exam, and whether that can be done now; always unless given. */
  offers?: (exam: OnlineExamRecord) => boolean;
  /**
   * Asked when the option is chosen, not when the card is drawn, so a card drawn before the start
   * works once the exam has begun. Inside ExamList this prop hides the imported isOpen, which
   * ExamStudentListScreen has to pass in.
   */
  isOpen?: (exam: OnlineExamRecord) => boolean;
}

const always = () => true;

/** Online exams, each with the way to its start. */
export function ExamList({ title, ask, lines, details, offers = always, isOpen = always }: ListProps) {
  const { institute_id, student_id } = useWhose();
  const list = usePagedList(ask, undefined);
  // Fills an ExamBag: the names change on the way, as exam_name to examname and id to Exam_ID. The
  // three fields from details are the ones the record can't supply as they are.
  const attend = (exam: OnlineExamRecord) =>
    scenes.open('attend', {
      title,
      examname: exam.exam_name,
      duration: exam.exam_duration,
      totalmarks: exam.total_marks,
      Exam_ID: exam.id,
      std_id: student_id,
      Institute_ID: institute_id,
      exam_questions_id: exam.exam_questions_id,
      ...details(exam),
    });
  // With the imported isOpen, an exam that starts at 10:00:00 can be chosen from 10:00:01 to
  // 10:29:59; outside of that a warning appears. "No" carries no action of its own.
  const confirm = (exam: OnlineExamRecord) =>
    isOpen(exam)
      ? showAlert({
          text: t('CONFIRM_TO_ATTEND_TEXT'),
          buttons: [
            { text: t('YES_TEXT'), colour: '#2471A3', onPress: () => attend(exam) },
            { text: t('NO_TEXT'), colour: '#E95809' },
          ],
        })
      : showAlert({ title: 'Warning', text: "You can't attend exam." });
  // The band is left out while there are no rows. Where offers says no, beside is false and the
  // card has no menu.
  return (
    <PagedRows
      list={list}
      head={list.rows.length > 0 && <ListBand title="Exam_list" />}
      renderItem={(exam) => (
        <FactCard
          lines={lines(exam)}
          beside={
            offers(exam) && (
              <ExamOptionMenu title={exam.exam_name} OptionOne={t('Attend_Text_ITEM')} onSelect={() => confirm(exam)} />
            )
          }
        />
      )}
    />
  );
}

/** The online exams of a student. One that has just begun can be sat. */
export function ExamStudentListScreen({ title }: SceneParams['exam']) {
  const whose = useWhose();
  const { academic_year_id, institute_id, student_id, role } = whose;
  const { academic_year, users_id, class_id, section_id } = studentQuery(whose);
  const permission = usePermissions('EXAM_LIST');
  // Anything but a granted permission counts as no, so the menu stays away until the answer is
  // there.
  const mayAttend = permission.of('EXAM_LIST_Attend') === 'granted';
  // Seeing the list and attending are separate permissions: with the first alone, the cards appear
  // without their menu.
  return (
    <Gate
      permission={permission.of('EXAM_LIST_Show')}
      render={() => (
        <ExamList
          title={title}
          ask={async (pages) => {
            const query = { institute_id, academic_year, users_id, class_id, section_id, student_id };
            const path = PATHS[role ?? ''];
            // Settles here with no pages at all, since there is no path to ask.
            if (!path) return { rows: [], pageCount: 0 };
            return askPage({
              path,
              json: { pagination: pagination(pages), query, search: '' },
              accepts: ({ data }) => Array.isArray(data),
            });
          }}
          lines={(exam) => [
            ['Exam_name', exam.exam_name],
            ['Exam_Formate', exam.exam_format],
            ['Start_Date_Time', dateText(exam.start_date_time, 'DD-MM-YYYY     hh:mm:ss[\u00a0]A')],
            ['EXAM_DURATION_TEXT', exam.exam_duration],
            isOne(exam.publish_manually)
              ? ['LISTITEM_STATUS_TEXT', 'Published', theme.success]
              : ['LISTITEM_STATUS_TEXT', 'Unpublished', theme.danger],
            ['Marks_Text', exam.total_marks],
            ['PASS_PERCENTAGE_TEXT', exam.pass_percentage],
          ]}
          details={(exam) => ({
            starttime: dateText(exam.start_date_time, 'DD-MM-YYYY    hh:mm:ss'),
            endtime: dateText(exam.end_date_time, 'DD-MM-YYYY     hh:mm:ss'),
            academic_year_id,
          })}
          offers={(exam) => isOne(exam.publish_manually) && mayAttend}
          isOpen={isOpen}
        />
      )}
    />
  );
}

interface MenuProps {
  title: string;
  OptionOne: string;
  /**
   * The number of the chosen option, which is 1 because there is one option. ExamList ignores it.
   */
  onSelect: (value: 1) => void;
}

/** What can be done with an exam. */
export function ExamOptionMenu({ title, OptionOne, onSelect }: MenuProps) {
  // Each menu has its own state, so opening one leaves the others closed. Choosing doesn't reset
  // it here: that is left to the sheet's onClose.
  const [open, setOpen] = useState(false);
  return (
    <>
      <Pressable
        role="button"
        aria-label={`${OptionOne}: ${title}`}
        onPress={() => setOpen(true)}
        style={({ pressed }) => [styles.menu, pressed && styles.pressed]}
      >
        <Icon name="more-vertical" />
      </Pressable>
      <ActionSheet
        visible={open}
        title={title}
        entries={[OptionOne]}
        onChoose={() => onSelect(1)}
        onClose={() => setOpen(false)}
      />
    </>
  );
}

/**
 * The button is 44 points wide for the finger, and the negative margin moves the smaller icon back
 * towards the card's edge.
 */
const styles = StyleSheet.create({
  menu: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
