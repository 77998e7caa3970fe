/*
 * Joins the route tables of the school's modules into one, keyed by path, from which the server
 * picks the handler for a request. The joining runs once, when this module is first loaded, so a
 * path claimed twice stops the program at its start and not at the first request. The samples use
 * the same table to call handlers directly, without HTTP.
 */
import { arrivals } from './arrivals';
import { assignments } from './assignments';
import { attendance } from './attendance';
import { canteen } from './canteen';
import { circulars } from './circulars';
import { classes } from './classes';
import { dashboard } from './dashboard';
import { entrance } from './entrance';
import { events } from './events';
import { exams } from './exams';
import { feeReports } from './feeReports';
import { fees } from './fees';
import { gallery } from './gallery';
import { homework } from './homework';
import { leave } from './leave';
import { lessons } from './lessons';
import { library } from './library';
import { marks } from './marks';
import { meetings } from './meetings';
import { messages } from './messages';
import { news } from './news';
import { notifications } from './notifications';
import { office } from './office';
import { older } from './older';
import { olderAttendance } from './olderAttendance';
import { olderOffice } from './olderOffice';
import { olderTalk } from './olderTalk';
import { purchaseOrders } from './orders';
import { people } from './people';
import { recipients } from './recipients';
import { studentRemarks } from './remarks';
import type { Routes } from './reply';
import { salaries } from './salaries';
import { staffAttendance } from './staffAttendance';
import { tasks } from './tasks';
import { timetables } from './timetable';
import { transport } from './transport';
import { transportFees } from './transportFees';
import { virtualClasses } from './virtualClasses';
import { visitorsAtGate } from './visitors';

/** Two answers to one path would hide each other. */
function gather(...modules: Routes[]) {
  const all: Routes = {};
  // Keys enter in the order of the arguments. That matters for those ending in "/": the server
  // takes the first one that leads the path, so of `a/` and `a/b/` the one gathered earlier
  // answers `a/b/7`.
  for (const [path, route] of modules.flatMap(Object.entries<Routes[string]>)) {
    // Only equal keys clash here. `a` and `a/` count as two, and the server tries the exact path
    // before any key that ends in "/".
    if (all[path]) throw new Error(`Two modules answer ${path}`);
    all[path] = route;
  }
  return all;
}

/** Everything that the school answers, a file for each module. */
export const routes = gather(
  entrance,
  classes,
  dashboard,
  notifications,
  people,
  homework,
  assignments,
  lessons,
  circulars,
  news,
  gallery,
  events,
  meetings,
  attendance,
  studentRemarks,
  staffAttendance,
  arrivals,
  tasks,
  leave,
  timetables,
  fees,
  feeReports,
  transportFees,
  virtualClasses,
  exams,
  transport,
  library,
  purchaseOrders,
  office,
  salaries,
  marks,
  visitorsAtGate,
  canteen,
  recipients,
  messages,
  older,
  olderAttendance,
  olderOffice,
  olderTalk,
);
