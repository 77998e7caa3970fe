/*
 * Puts the list of visitors and the form for a new one into two tabs, each with a permission of
 * its own. Both get the scene's whole bag.
 */
import { useModulePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import type { VisitorBag } from './scenes';
import { VisitorListScreen } from './VisitorListScreen';
import { VisitorsListingUpload } from './VisitorsListingUpload';

/** Who has come to the school, and who comes now. */
export function VisitorTabsScreen(bag: VisitorBag) {
  const permission = useModulePermissions('VISITOR_LISTING');
  return (
    <Tabs
      tabs={[
        {
          title: t('TAB_VIEW_TEXT'),
          permission: permission.of('VISITOR_LISTING_View'),
          render: () => <VisitorListScreen {...bag} />,
        },
        {
          title: t('ADD_VISITOR'),
          permission: permission.of('VISITOR_LISTING_Create'),
          // The form takes a bag without item_id for a new visitor, so that id must not be in the
          // bag with which this scene is opened.
          render: () => <VisitorsListingUpload {...bag} />,
        },
      ]}
    />
  );
}
