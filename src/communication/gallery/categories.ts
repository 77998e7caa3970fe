import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { unlessRefused } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';

/** An album of the school's photographs. */
export interface GalleryCategoryRecord {
  id: Id;
  institute_id: Id;
  category_title: string;
}

/** All albums, in one answer. The handler runs when the alert of a refusal is closed. */
export function useCategories(onRefusal?: () => void) {
  const { institute_id } = useWhose();
  const path = `api/gallerycategory/FetchAllCategoryFromInstituteID/${institute_id}`;
  return usePagedList(() => askPage<GalleryCategoryRecord>({ path, accepts: unlessRefused }, { onRefusal }), undefined);
}

export type Categories = ReturnType<typeof useCategories>;
