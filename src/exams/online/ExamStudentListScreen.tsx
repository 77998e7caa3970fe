import dayjs from 'dayjs';
import { useState } from 'react';
import { Pressable, StyleSheet, Text } from 'react-native';
import { askPage, pagination, studentQuery } from '@/core/pages';
import { type SceneParams, scenes } from '@/core/scenes';
import { isOne } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ActionSheet } from '@/ui/ActionSheet';
import { FactCard } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { theme } from '@/ui/theme';
import { isOpen, type OnlineExamRecord } from './exams';

const PATHS: Record<string, string> = {
  SCH_STUDENT: 'api/exam/getExamWithinInstituteForStudent',
  SCH_PARENT: 'api/exam/getExamOFStudentOrApplicantWithinInstitute',
};

const momentText = (time: string, pattern: string) => {
  const moment = dayjs(time || null);
  return moment.isValid() ? moment.format(pattern) : '-';
};

/** The online exams of a student. One that has just begun can be sat. */
export function ExamStudentListScreen({ title }: SceneParams['exam']) {
  const whose = useWhose();
  const { academic_year_id, institute_id, student_id, role } = whose;
  const { academic_year, users_id, class_id, section_id } = studentQuery(whose);
  const permission = usePermissions('EXAM_LIST');
  const list = usePagedList<OnlineExamRecord>(async (pages) => {
    const query = { institute_id, academic_year, users_id, class_id, section_id, student_id };
    const path = PATHS[role ?? ''];
    if (!path) return { rows: [], pageCount: 0 };
    return askPage({
      path,
      json: { pagination: pagination(pages), query, search: '' },
      accepts: ({ data }) => Array.isArray(data),
    });
  }, undefined);
  const mayAttend = permission.of('EXAM_LIST_Attend') === 'granted';

  const attend = (exam: OnlineExamRecord) =>
    scenes.open('attend', {
      title,
      examname: exam.exam_name,
      starttime: momentText(exam.start_date_time, 'DD-MM-YYYY    hh:mm:ss'),
      endtime: momentText(exam.end_date_time, 'DD-MM-YYYY     hh:mm:ss'),
      academic_year_id,
      duration: exam.exam_duration,
      totalmarks: exam.total_marks,
      Exam_ID: exam.id,
      std_id: student_id,
      Institute_ID: institute_id,
      exam_questions_id: exam.exam_questions_id,
    });
  const ask = (exam: OnlineExamRecord) =>
    isOpen(exam)
      ? showAlert({
          text: t('CONFIRM_TO_ATTEND_TEXT'),
          buttons: [{ text: t('YES_TEXT'), onPress: () => attend(exam) }, { text: t('NO_TEXT') }],
        })
      : showAlert({ title: 'Warning', text: "You can't attend exam." });

  return (
    <Gate
      permission={permission.of('EXAM_LIST_Show')}
      render={() => (
        <PagedRows
          list={list}
          head={
            <Text style={styles.band} role="heading">
              {t('Exam_list')}
            </Text>
          }
          renderItem={(exam) => {
            const published = isOne(exam.publish_manually);
            return (
              <FactCard
                lines={[
                  ['Exam_name', exam.exam_name],
                  ['Exam_Formate', exam.exam_format],
                  ['Start_Date_Time', momentText(exam.start_date_time, 'DD-MM-YYYY     hh:mm:ss[\u00a0]A')],
                  ['EXAM_DURATION_TEXT', exam.exam_duration],
                  published
                    ? ['LISTITEM_STATUS_TEXT', 'Published', theme.success]
                    : ['LISTITEM_STATUS_TEXT', 'Unpublished', theme.danger],
                  ['Marks_Text', exam.total_marks],
                  ['PASS_PERCENTAGE_TEXT', exam.pass_percentage],
                ]}
                beside={
                  published &&
                  mayAttend && (
                    <ExamOptionMenu
                      title={exam.exam_name}
                      OptionOne={t('Attend_Text_ITEM')}
                      onSelect={() => ask(exam)}
                    />
                  )
                }
              />
            );
          }}
        />
      )}
    />
  );
}

interface MenuProps {
  title: string;
  OptionOne: string;
  onSelect: (value: 1) => void;
}

/** What can be done with an exam. */
export function ExamOptionMenu({ title, OptionOne, onSelect }: MenuProps) {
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
      {open && (
        <ActionSheet
          visible
          title={title}
          entries={[OptionOne]}
          onChoose={() => onSelect(1)}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  band: { padding: 12, backgroundColor: theme.main, color: 'white', fontSize: 16, fontWeight: '700' },
  menu: { width: 44, height: 44, marginRight: -10, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
