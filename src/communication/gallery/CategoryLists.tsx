import { scenes, useScene } from '@/core/scenes';
import { usePermissions } from '@/core/usePermissions';
import { MenuRow } from '@/ui/MenuRow';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { type Categories, useCategories } from './categories';

interface Props {
  /** Every album opens under the name of the gallery. */
  title: string;
  categories: Categories;
  /** What stands there when the school has no albums. */
  empty?: string;
}

/** The albums, each of which opens its photographs. */
export const GalleryCategoryListScreen = ({ title, categories, empty }: Props) => (
  <PagedRows
    list={categories}
    empty={empty}
    renderItem={({ id, institute_id, category_title }) => (
      <MenuRow
        badge="image"
        text={category_title}
        onPress={() => scenes.open('igmain', { title, categoryID: id, instituteID: institute_id })}
      />
    )}
  />
);

/** The gallery as students and parents see it. */
export function GalleryStudentScreen({ title }: Pick<Props, 'title'>) {
  const categories = useCategories({ onRefusal: useScene().back });
  const permission = usePermissions('PHOTO_GALLARY');
  return (
    <Gate
      permission={permission.of('PHOTO_GALLARY_Show')}
      render={() => <GalleryCategoryListScreen title={title} categories={categories} empty="" />}
    />
  );
}
