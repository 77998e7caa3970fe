/*
 * Two small menus lead to the timetables, one to the list and one to a student's lessons or exams.
 * Each row hands on the parameters of its menu, with the row's own text as the title.
 */
import { ScrollView } from 'react-native';
import { type SceneParams, scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { MenuRow } from '@/ui/MenuRow';
import { VIEWER } from './timetables';

const STAFF = ['SCH_ADMIN', 'SCH_TEACHER', 'SCH_PRINCIPAL'];

/** Where the tile of the timetables leads. */
export function TimetableMenuScreen(bag: SceneParams['timeTableManagement']) {
  const title = t('TimeTableHeader');
  // A missing or unlisted role counts as a student, whatever `types` says. A listed role keeps its
  // `types`, even an undefined one.
  const types = STAFF.includes(bag.role ?? '') ? bag.types : VIEWER.student;
  return (
    <ScrollView>
      <MenuRow text={title} centred onPress={() => scenes.open('timeTablesList', { ...bag, title, types })} />
    </ScrollView>
  );
}

/** A student's lessons and exams. */
export function TimetableStudentMenuScreen(bag: SceneParams['timetableStudentMenu']) {
  const lessons = t('SCHOOL_TIMETABLE');
  const exams = t('EXAM_TIMETABLE');
  return (
    <ScrollView>
      <MenuRow
        text={lessons}
        onPress={() => scenes.open('timetable', { ...bag, title: lessons, types: VIEWER.student })}
      />
      <MenuRow text={exams} onPress={() => scenes.open('examtable', { ...bag, title: exams })} />
    </ScrollView>
  );
}
