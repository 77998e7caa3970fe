import { assignments } from './assignments';
import { attendance } from './attendance';
import { classes } from './classes';
import { dashboard } from './dashboard';
import { entrance } from './entrance';
import { homework } from './homework';
import { lessons } from './lessons';
import { notifications } from './notifications';
import { people } from './people';
import { studentRemarks } from './remarks';
import type { Routes } from './reply';
import { tasks } from './tasks';
import { timetables } from './timetable';

/** Everything that the school answers, a file for each module. */
export const routes: Routes = {
  ...entrance,
  ...classes,
  ...dashboard,
  ...notifications,
  ...people,
  ...homework,
  ...assignments,
  ...lessons,
  ...attendance,
  ...studentRemarks,
  ...tasks,
  ...timetables,
};
