import { type SceneKey, scenes } from '@/core/scenes';
import { showAlert } from '@/platform/alerts';
import type { DashboardFields } from './fields';

/**
 * Opens the scene of a tile, or of a line in the menu of further screens. Nearly all that a parent can open is about a
 * child, and is handed its academic year; without a child such a scene would show the whole school's things.
 */
export function openFor(user: DashboardFields, scene: SceneKey, bag: object) {
  if (user.role === 'SCH_PARENT' && user.std_id === undefined && 'academic_year_id' in bag)
    showAlert({ text: 'No student is known for your account yet.' });
  else scenes.open(scene, bag as any);
}
