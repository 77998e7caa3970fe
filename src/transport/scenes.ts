/*
 * Maps the names of the transport scenes to their screens and tells the scene types which
 * parameters they take. TransportMenuScreen opens scenes by name, so a name must agree between the
 * table, SceneParams and the menu.
 */
import type { Id } from '@/core/login';
import type { SceneTable } from '@/core/scenes';
import TransportMenuScreen from './TransportMenuScreen';
import {
  TransportAllocationTabsScreen,
  TransportDestinationTabsScreen,
  TransportDriverTabsScreen,
  TransportRouteTabsScreen,
  TransportVehicleTabsScreen,
} from './TransportTabs';

/** Whose transport a scene is about, as the menu hands it on. */
export interface TransportBag {
  title: string;
  Role?: string;
  Institute_ID?: Id;
  academic_year_id?: Id;
  userid?: Id;
  Employee_ID?: Id;
}

/**
 * TypeScript merges this into the interface of '@/core/scenes', which types the parameters without
 * that module importing this one.
 */
declare module '@/core/scenes' {
  interface SceneParams {
    vehicle: TransportBag;
    driver: TransportBag;
    route: TransportBag;
    destination: TransportBag & { Departments?: (Id | undefined)[]; USER_ROLES_ID?: Id };
    transportAllocation: TransportBag;
  }
}

/**
 * satisfies checks the table against SceneTable without widening its type to it.
 */
export const transportScenes = {
  transportation: { screen: TransportMenuScreen },
  vehicle: { screen: TransportVehicleTabsScreen },
  driver: { screen: TransportDriverTabsScreen },
  route: { screen: TransportRouteTabsScreen },
  destination: { screen: TransportDestinationTabsScreen },
  transportAllocation: { screen: TransportAllocationTabsScreen },
} satisfies SceneTable;
