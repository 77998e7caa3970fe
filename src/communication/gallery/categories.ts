import type { Id } from '@/core/login';
import { askPage } from '@/core/pages';
import { type Request, unlessRefused } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';

/** An album of the school's photographs. */
export interface GalleryCategoryRecord {
  id: Id;
  institute_id: Id;
  category_title: string;
}

interface Asking extends Partial<Pick<Request, 'path' | 'accepts' | 'quiet'>> {
  /** Runs when the alert of a refusal is closed. */
  onRefusal?: () => void;
}

/** All albums, in one answer. */
export function useCategories(asking: Asking = {}) {
  const { institute_id } = useWhose();
  const { path = 'api/gallerycategory/FetchAllCategoryFromInstituteID/', onRefusal, ...more } = asking;
  return usePagedList(
    () => askPage<GalleryCategoryRecord>({ accepts: unlessRefused, ...more, path: path + institute_id }, { onRefusal }),
    undefined,
  );
}

export type Categories = ReturnType<typeof useCategories>;
