/*
 * Offers the exam reports as menu rows and passes the launch values on to the scene that a row
 * opens. The first two rows stand for whoever gets here, while the rest depend on Role being
 * SCH_ADMIN.
 */
import { ScrollView } from 'react-native';
import type { TileScenes } from '@/core/launchParams';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { MenuRow } from '@/ui/MenuRow';

/** The reports on exams. Some are an administrator's alone, two of them still to come. */
export function ReportCentreMenuScreen(launch: TileScenes['manExam']) {
  const { Role, academic_year_id, USER_ROLES_ID, userid, Employee_ID, Institute_ID } = launch;
  // The launch values spell it userid, but the report scenes take userID, so it is renamed once
  // here for all rows.
  const bag = { Role, academic_year_id, USER_ROLES_ID, userID: userid, Employee_ID, Institute_ID };
  // Translated once, because the text of the row is also the title of the scene it opens.
  const [exams, subjects] = [t('EXAMWISEREPORT'), t('SUBJECTWISEREPORT')];
  return (
    <ScrollView>
      <MenuRow text={exams} onPress={() => scenes.open('examwiseReport', { title: exams, ...bag })} />
      <MenuRow text={subjects} onPress={() => scenes.open('subwiseReport', { title: subjects, ...bag })} />
      {Role === 'SCH_ADMIN' && (
        <>
          <MenuRow
            text={t('STUDENTPROGRESSREPORT')}
            onPress={() => scenes.open('studentProgressReport', { ...bag, InstituteID: Institute_ID })}
          />
          <MenuRow text={t('STUDENTMARKSDETAILREPORT')} onPress={() => {}} />
          <MenuRow text={t('EXAMMERITREPORT')} onPress={() => {}} />
        </>
      )}
    </ScrollView>
  );
}
