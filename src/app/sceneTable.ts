import { academicScenes } from '@/academics/scenes';
import { attendanceScenes } from '@/attendance/scenes';
import type { SceneTable } from '@/core/scenes';
import { shellScenes } from '@/shell/scenes';

/** Every scene that a tile or another screen opens; one without a screen shows a notice. */
export const sceneTable: SceneTable = { ...shellScenes, ...academicScenes, ...attendanceScenes };
