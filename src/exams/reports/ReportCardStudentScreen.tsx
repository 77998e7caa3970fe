/*
 * Shows the exams of a section page by page and, on a press, looks up the student's marks in that
 * exam. The marks are handed to the scene selectStudentReport together with a heading made of the
 * student's name and the exam. A press goes through run, which keeps the loader up until the
 * lookup has ended.
 */
import { useSelector } from 'react-redux';
import type { TileScenes } from '@/core/launchParams';
import { academicYearOf, fullName } from '@/core/login';
import { askPage } from '@/core/pages';
import { recordsIn } from '@/core/records';
import { lookUp, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { bySuccess } from '@/core/server';
import type { State } from '@/core/store';
import { usePagedList } from '@/core/usePagedList';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { ListBand } from '@/ui/ListBand';
import { MenuRow } from '@/ui/MenuRow';
import { PagedRows } from '@/ui/PagedRows';
import { loader } from '@/ui/status';
import { type ExamGroupRecord, groupName } from './examGroups';
import type { ExamReportItemRecord } from './marks';

/** The exams of a student's section; each opens the student's own marks. */
export function ReportCardStudentScreen({ title, std_id, section_id }: TileScenes['studentManualExam']) {
  // The login data must be there before this screen is drawn: the "!" is a promise to the type
  // checker and does nothing at run time.
  const user = useSelector(({ login_reducer }: State) => login_reducer.loginData!.data);
  const academic_year_id = academicYearOf(user);
  const scene = useScene();
  const [asking, run] = useBusy();
  const list = usePagedList(
    () =>
      askPage<ExamGroupRecord>(
        {
          path: 'api/reportcenter/getExamGroupWithinSection',
          form: { academic_year_id, institute_id: user.InstitutionDetailsRef?.id, section_id },
          timeout: 10_000,
        },
        { title: 'Message' },
      ),
    undefined,
  );
  // The order matters: look up, make sure that the scene is still on top, make sure that there are
  // rows, and only then read the first row and open the next scene.
  const open = (group: ExamGroupRecord) =>
    run(async () => {
      const { exam_group_id } = group;
      const { institute_id } = user;
      const json = { student_id: std_id, institute_id, academic_year_id, exam_group_id };
      const reply = await lookUp(
        { path: 'api/reportcenter/getOneStudentDetails', json, accepts: bySuccess },
        { title: 'Message', isWanted: scene.isOnTop },
      );
      // The user may have left while the answer was under way. Without the second test the marks
      // would open over whatever scene is shown by then.
      if (!reply || !scene.isOnTop()) return;
      const ExamReportItems: ExamReportItemRecord[] = recordsIn(reply.data);
      // An exam without marks ends here with an alert, so no empty report is opened and the first
      // row below is sure to exist.
      if (!ExamReportItems.length) return showAlert({ title: 'Message', text: t('NO_DATA'), cancelable: false });
      // The name is taken from the marks, since the launch values used here carry only the
      // student's id. Without a StudentsRef both parts are undefined.
      const { first_name, last_name } = ExamReportItems[0]!.StudentsRef ?? {};
      // An empty name is dropped with its separator: "Asha Rao · Term 1(5)" becomes just "Term
      // 1(5)".
      const about = [fullName(first_name, last_name).trim(), groupName(group)].filter(Boolean).join(' · ');
      scene.open('selectStudentReport', { ExamReportItems, StudentID: std_id, title, about });
    });
  return (
    <>
      <PagedRows
        list={list}
        head={list.rows.length > 0 && <ListBand title="EXAM_GROUP_SELECT" />}
        renderItem={(group) => <MenuRow text={groupName(group)} onPress={() => open(group)} />}
      />
      {loader(asking)}
    </>
  );
}
