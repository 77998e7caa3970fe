/*
 * Pairs an entry screen with a list screen for vehicles, drivers, routes, destinations and
 * allocations. container takes two text keys and two components and returns a component that shows
 * them in Tabs. The tab titles are translated when that component renders, not when the module
 * loads.
 */
import type { ComponentType } from 'react';
import { type TextKey, t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { TransportAllocationAddScreen, TransportAllocationListScreen } from './Allocation';
import { TransportDestinationAddScreen } from './DestinationForm';
import { TransportDestinationListScreen } from './DestinationList';
import { TransportDriverAddScreen, TransportRouteAddScreen, TransportVehicleAddScreen } from './Forms';
import { TransportDriverListScreen, TransportRouteListScreen, TransportVehicleListScreen } from './Lists';

/** Two tabs: what is to be entered, and what has been. */
const container = (add: TextKey, AddScreen: ComponentType, listing: TextKey, ListScreen: ComponentType) => () => (
  <Tabs
    tabs={[
      { title: t(add), render: () => <AddScreen /> },
      { title: t(listing), render: () => <ListScreen /> },
    ]}
  />
);

/**
 * container is called at module load, so its result stays one component type. Called during a
 * render it would give a new type each time, and React would remount the tabs and lose their
 * state.
 */
export const TransportVehicleTabsScreen = container(
  'ADD_VEHICLES_TEXT',
  TransportVehicleAddScreen,
  'VEHICLE_LISTING_TEXT',
  TransportVehicleListScreen,
);
export const TransportDriverTabsScreen = container(
  'ADD_DRIVER_TEXT',
  TransportDriverAddScreen,
  'DRIVER_LISTING_TEXT',
  TransportDriverListScreen,
);
export const TransportRouteTabsScreen = container(
  'ADD_ROUTE_TEXT',
  TransportRouteAddScreen,
  'ROUTE_LISTING_TEXT',
  TransportRouteListScreen,
);
export const TransportDestinationTabsScreen = container(
  'ADD_DESTINATION_TEXT',
  TransportDestinationAddScreen,
  'DESTINATION_LISTING_TEXT',
  TransportDestinationListScreen,
);
/** No door leads here at present. */
export const TransportAllocationTabsScreen = container(
  'ADD_Allocation_TEXT',
  TransportAllocationAddScreen,
  'Allocation_LISTING_TEXT',
  TransportAllocationListScreen,
);
