/*
 * Puts the search for books and the list of issued books side by side as tabs. Each tab has its
 * own permission, and both come from the one `SEARCH_BOOKS` lookup.
 */
import type { TileScenes } from '@/core/launchParams';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from '@/ui/Tabs';
import { LibraryBookSearchScreen } from './LibraryBookSearchScreen';
import { LibraryIssueListScreen } from './LibraryIssueListScreen';

/** How many copies of a book there are, and who has borrowed which. */
export function LibraryTabsScreen({ IDSforLibraRY }: TileScenes['libstd']) {
  const permission = usePermissions('SEARCH_BOOKS');
  return (
    <Tabs
      tabs={[
        {
          title: t('LIBRARY_SEARCH_AVAILABILITY_TEXT'),
          permission: permission.of('SEARCH_BOOKS_Show'),
          render: () => <LibraryBookSearchScreen />,
        },
        {
          title: t('LIBRARY_TAB_TITLE_ISSUED_BOOKS'),
          permission: permission.of('SEARCH_BOOKS_List'),
          // The tile's parameter is handed on as `child`, which the list uses only when a parent
          // is reading.
          render: () => <LibraryIssueListScreen child={IDSforLibraRY} />,
        },
      ]}
    />
  );
}
