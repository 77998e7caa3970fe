/*
 * Sets up the shared gallery screens with this client's paths. Students get the list of albums and
 * the photographs in one; staff also get a tab for adding albums and photographs. The albums come
 * from one hook, which the staff screen calls above its tabs so that both work on the same state.
 */
import { useEffect } from 'react';
import { GalleryCategoryListScreen } from '@/communication/gallery/CategoryLists';
import { useCategories } from '@/communication/gallery/categories';
import { type AlbumParams, Photographs } from '@/communication/gallery/GalleryPhotosScreen';
import { GalleryUploadScreen } from '@/communication/gallery/GalleryUploadScreen';
import { ErrorAlert } from '@/core/alerts';
import { rowsAlone } from '@/core/pages';
import { alertStands } from '@/platform/alerts';
import { onConnection } from '@/platform/network';
import { SavedTabs } from '@/ui/UploadViewTabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { notice } from '../notices';
import { t } from '../texts';

type Bag = Partial<TileLaunchParams>;

const useAlbums = () => useCategories({ path: paths.ViewCategory_api, ...rowsAlone });

export function GalleryStudentScreenV1({ title = '' }: Bag) {
  return <GalleryCategoryListScreen title={title} categories={useAlbums()} />;
}

/**
 * The path and rowsAlone come after the album's own values, so they win over anything of the same
 * name in the scene's parameters.
 */
export const GalleryPhotosScreenV1 = (album: AlbumParams) => (
  <Photographs {...album} path={paths.ViewGallery_api} {...rowsAlone} />
);

/** Staff look at photographs, and add some. Both tabs show the same albums: a new one is in both at once. */
export function GalleryTeacherTabsScreenV1({ title = '' }: Bag) {
  const categories = useAlbums();
  // Speaks up when the connection is lost, unless an alert is already on the screen, so that
  // alerts don't pile up. The empty list of dependencies subscribes once per mount, and what
  // onConnection returns serves as the effect's cleanup.
  useEffect(() => onConnection((connected) => connected || alertStands() || ErrorAlert(t('NETWORKSLOW_TEXT'))), []);
  return (
    <SavedTabs
      viewFirst
      view={() => <GalleryCategoryListScreen title={title} categories={categories} />}
      upload={() => (
        <GalleryUploadScreen
          categories={categories}
          paths={{ category: paths.TeaAddCategory_api, photos: paths.TeaUploadGallery_api }}
          tell={(text) => notice(text, { kind: 'success', duration: 2500 })}
        />
      )}
    />
  );
}
