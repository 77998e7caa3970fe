/*
 * Lists the students of a section and opens the marks of the one who is pressed. A submit sends
 * two requests together, and withMarks folds their answers into one, so that a single reader can
 * build both the list and the marks. The marks of the whole exam are kept beside the students and
 * travel on unfiltered with StudentID; the next screen picks the rows that belong to it. Opening a
 * student therefore needs no further request.
 */
import { View } from 'react-native';
import { type Id, shownName } from '@/core/login';
import { recordsIn } from '@/core/records';
import { scenes } from '@/core/scenes';
import { type Answer, type Request, send } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { ListBand } from '@/ui/ListBand';
import { MenuRow } from '@/ui/MenuRow';
import { ReportPage } from '@/ui/ReportPage';
import { MessageView } from '@/ui/status';
import type { ExamReportItemRecord } from './marks';
import { selectors } from './selectors';

interface Examined {
  id: Id;
  first_name?: string;
  last_name?: string;
  roll_number?: string;
}

/**
 * Both halves come from the same submit, so the marks belong to the exam for which the students
 * were listed.
 */
interface ExamWise {
  students: Examined[];
  marks: ExamReportItemRecord[];
}

/** The students of a section, each of whom opens with the marks of one exam. */
export function ExamWiseReportScreen({ title }: { title: string }) {
  const whose = useWhose();
  const choices = useChoices(selectors.examWise, whose);
  const { institute_id, academic_year_id } = whose;
  const { class_id, stream_id, section_id, exam_group_id } = choices.filter;

  /** Asks for the marks of the exam beside the students: without them nobody could be opened. */
  const withMarks = async (request: Request): Promise<Answer> => {
    // Neither request needs the other's result, so they run together. The marks go to the same
    // base address as the students, taken from the request that useReport hands over.
    const [marks, students] = await Promise.all([
      send({
        path: 'api/reportcenter/getExamWiseReport',
        base: request.base,
        form: { institute_id, academic_year_id, exam_group_id },
      }),
      send(request),
    ]);
    // One failed request fails the report. The failed answer is the one returned, so that
    // useReport deals with a real refusal; if both failed, it is that of the marks.
    if (marks.outcome !== 'accepted' || students.outcome !== 'accepted')
      return marks.outcome === 'accepted' ? students : marks;
    // The students' answer stays the carrier and the marks are added under their own key, where
    // the reader below finds them.
    return { ...students, reply: { ...students.reply, reportItemsData: marks.reply.reportItemsData } };
  };
  // The students are read from the first element of data, not from data itself; the marks come
  // from the key that withMarks has added.
  const { report, asking, ask } = useReport(
    {
      path: 'api/reportcenter/getStudentWithinExam',
      base: 'API_BASE_LOCAL_URL',
      form: { class_id, department_id: stream_id, institute_id, academic_year_id, exam_group_id, section_id },
    },
    ({ data, reportItemsData }): ExamWise => ({ students: recordsIn(data?.[0]), marks: recordsIn(reportItemsData) }),
    { by: withMarks, title: 'Message' },
  );

  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!!choices.missing}
      onSubmit={ask}
      button="TAB_VIEW_TEXT"
      report={
        report &&
        (report.students.length ? (
          <View>
            <ListBand title="SELECT_STUDENT_TEXT" />
            {report.students.map(({ id, first_name, last_name, roll_number }) => (
              <MenuRow
                key={id}
                text={`${shownName(first_name, last_name)} (${roll_number ?? '-'})`}
                onPress={() =>
                  scenes.open('selectStudentReport', {
                    ExamReportItems: report.marks,
                    StudentID: id,
                    title,
                    about: `${shownName(first_name, last_name)} · ${choices.nameOf('examGroup')}`,
                  })
                }
              />
            ))}
          </View>
        ) : (
          <MessageView Message={t('NO_DATA')} />
        ))
      }
    />
  );
}
