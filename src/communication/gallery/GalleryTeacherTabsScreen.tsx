import { useEffect } from 'react';
import { ErrorAlert } from '@/core/alerts';
import { t } from '@/i18n';
import { alertStands } from '@/platform/alerts';
import { onConnection } from '@/platform/network';
import { UploadViewTabs } from '@/ui/UploadViewTabs';
import { GalleryCategoryListScreen } from './CategoryLists';
import { useCategories } from './categories';
import { GalleryUploadScreen } from './GalleryUploadScreen';

/** Staff add photographs and albums, and look at them. Both tabs show the same albums: a new one is in both at once. */
export function GalleryTeacherTabsScreen({ title }: { title: string }) {
  const categories = useCategories();
  useEffect(() => onConnection((connected) => connected || alertStands() || ErrorAlert(t('NETWORKSLOW_TEXT'))), []);
  return (
    <UploadViewTabs
      keyword="PHOTO_GALLARY"
      upload={() => <GalleryUploadScreen categories={categories} />}
      view={() => <GalleryCategoryListScreen title={title} categories={categories} />}
    />
  );
}
