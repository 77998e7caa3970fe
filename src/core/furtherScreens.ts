import type { TextKey } from '@/i18n';
import type { LaunchField } from './launchParams';
import type { RoleCode } from './login';
import type { SceneKey, SceneParams } from './scenes';

interface Line<Key extends SceneKey> {
  /** What the line says, and the title of its scene. */
  title: TextKey;
  opens: Key;
  roles: readonly RoleCode[];
  /** What it hands on besides the title. A scene that tiles open too is handed all that they know of, unless this says otherwise. */
  bag?: readonly Extract<keyof SceneParams[Key], LaunchField>[];
  /** What only this scene calls so, by its usual name: `{ employeeID: 'Employee_ID' }`. */
  named?: { [Name in keyof SceneParams[Key]]?: LaunchField };
  /** Values that don't depend on the user. */
  fixed?: Partial<SceneParams[Key]>;
  /**
   * For a parent, the account that goes along is the child's; only `users_id` stays the parent's own. Class, section and so
   * on are the child's anyway.
   */
  ofChild?: boolean;
}

/**
 * A line in the menu of further screens: the way to a screen that no tile and no other screen opens. A feature exports its
 * lines from its `scenes.ts`, and `app/sceneTable.tsx` gathers them:
 *
 *     export const examsFurther: FurtherScreen[] = [
 *       { title: 'EXAM_REPORTS', opens: 'examReports', roles: ['SCH_ADMIN'], bag: [...sets.staff, 'Role'] },
 *     ];
 *
 * A screen that differs by role has a line for each, with the difference in `fixed`.
 */
export type FurtherScreen = { [Key in SceneKey]: Line<Key> }[SceneKey];
