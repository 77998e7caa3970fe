import { attendance } from './attendance';
import { classes } from './classes';
import { entrance } from './entrance';
import { studentRemarks } from './remarks';
import type { Routes } from './reply';

/** Everything that the school answers, a file for each module. */
export const routes: Routes = { ...entrance, ...classes, ...attendance, ...studentRemarks };
