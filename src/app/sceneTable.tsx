/*
 * Merges the scene tables of the features into one and gives those that ask for a drawer a screen
 * wrapped in it. The Required type turns a scene key that no table supplies into a compile error.
 * Where two tables share a key, the one spread later wins. The further menu entries are gathered
 * separately, and the wrapped scenes share that one list.
 */
import type { ComponentType } from 'react';
import { academicScenes } from '@/academics/scenes';
import { administrationFurther, administrationScenes } from '@/administration/scenes';
import { attendanceFurther, attendanceScenes } from '@/attendance/scenes';
import { canteenScenes } from '@/canteen/scenes';
import { communicationFurther, communicationScenes } from '@/communication/scenes';
import type { FurtherScreen } from '@/core/furtherScreens';
import type { Scene, SceneTable } from '@/core/scenes';
import { demoScenes } from '@/demos/scenes';
import { documentScenes } from '@/documents/scenes';
import { examScenes, examsFurther } from '@/exams/scenes';
import { feeFurther, feeScenes } from '@/fees/scenes';
import { frontdeskScenes } from '@/frontdesk/scenes';
import { inventoryScenes } from '@/inventory/scenes';
import { libraryFurther, libraryScenes } from '@/library/scenes';
import { DrawerMenu } from '@/shell/DrawerMenu';
import { entranceScenes } from '@/shell/entrance';
import { SideDrawer } from '@/shell/SideDrawer';
import { shellScenes } from '@/shell/scenes';
import { staffScenes } from '@/staff/scenes';
import { transportScenes } from '@/transport/scenes';

/** All scenes. One that no feature draws is an error here. */
const gathered: Required<SceneTable> = {
  ...entranceScenes,
  ...shellScenes,
  ...academicScenes,
  ...administrationScenes,
  ...attendanceScenes,
  ...communicationScenes,
  ...documentScenes,
  ...feeScenes,
  ...examScenes,
  ...transportScenes,
  ...staffScenes,
  ...libraryScenes,
  ...inventoryScenes,
  ...frontdeskScenes,
  ...canteenScenes,
  ...demoScenes,
};

/** The menu of further screens. */
const further: FurtherScreen[] = [
  ...administrationFurther,
  ...attendanceFurther,
  ...communicationFurther,
  ...libraryFurther,
  ...examsFurther,
  ...feeFurther,
];

/**
 * Called once per drawer scene while the table is built, so each wrapped component keeps its
 * identity. Calling it during a render would yield a new component type each time, and React would
 * unmount the screen and lose its state.
 */
const besideMenu = (Screen: ComponentType<any>) => (params: object) => (
  <SideDrawer menu={<DrawerMenu further={further} />}>
    <Screen {...params} />
  </SideDrawer>
);

/** Every scene that a tile or another screen opens. */
export const sceneTable = Object.fromEntries(
  Object.entries<Scene>(gathered).map(([key, scene]) => [
    key,
    scene.drawer ? { ...scene, screen: besideMenu(scene.screen) } : scene,
  ]),
);
