/*
 * Ties the front desk's scene names to their screens and declares what a caller must pass to them.
 * The declaration extends the app's shared SceneParams, while the table gives the component for
 * each name.
 */
import type { Id } from '@/core/login';
import type { SceneTable } from '@/core/scenes';
import { VisitorMenuScreen } from './VisitorMenuScreen';
import { type PassBag, VisitorPassScreen } from './VisitorPassScreen';
import { VisitorReportScreen } from './VisitorReportScreen';
import { VisitorsListingUpload } from './VisitorsListingUpload';
import { VisitorTabsScreen } from './VisitorTabsScreen';

export interface VisitorBag {
  title: string;
  Institute_ID?: Id;
  academic_year_id?: Id;
  userid?: Id;
  Employee_ID?: Id;
  USER_ROLES_ID?: Id;
  Departments?: (Id | undefined)[];
}

declare module '@/core/scenes' {
  interface SceneParams {
    visitorsListing: VisitorBag;
    /**
     * The id is required here, though the form takes it as optional: this scene is for a visit
     * that exists, and a new one is entered in the listing's second tab.
     */
    visitorLstUpload: VisitorBag & { item_id: Id };
    visitorLstViewId: PassBag;
    visitorsReport: Pick<VisitorBag, 'title' | 'Institute_ID' | 'academic_year_id' | 'USER_ROLES_ID'>;
  }
}

/**
 * With satisfies the table is checked against SceneTable and still keeps its exact keys in its
 * type.
 */
export const frontdeskScenes = {
  // Leaders get there under two names.
  secGate: { screen: VisitorMenuScreen },
  frontdesk: { screen: VisitorMenuScreen },
  visitorsListing: { screen: VisitorTabsScreen },
  visitorLstUpload: { screen: VisitorsListingUpload },
  visitorLstViewId: { screen: VisitorPassScreen },
  visitorsReport: { screen: VisitorReportScreen },
} satisfies SceneTable;
