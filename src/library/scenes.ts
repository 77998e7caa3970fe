/*
 * Registers the library's screens under their scene names and adds the parameters that two of them
 * take to the app-wide scene types.
 */
import type { FurtherScreen } from '@/core/furtherScreens';
import type { Id } from '@/core/login';
import type { SceneTable } from '@/core/scenes';
import { type BookDetailParams, LibraryBookDetailScreen } from './LibraryBookDetailScreen';
import { LibraryEmployeeBooksScreen } from './LibraryEmployeeBooksScreen';
import { LibraryTabsScreen } from './LibraryTabsScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    bookdetail: BookDetailParams;
    employeeBooks: { title: string; Employee_ID?: Id };
  }
}

/**
 * `satisfies` checks the table yet keeps its exact keys and screen types.
 */
export const libraryScenes = {
  libstd: { screen: LibraryTabsScreen },
  bookdetail: { screen: LibraryBookDetailScreen },
  employeeBooks: { screen: LibraryEmployeeBooksScreen },
} satisfies SceneTable;

/**
 * `opens` must name a scene registered above.
 */
export const libraryFurther: FurtherScreen[] = [
  { title: 'ISSUED_BOOKS', opens: 'employeeBooks', roles: ['SCH_PRINCIPAL', 'SCH_ADMIN'], bag: ['Employee_ID'] },
];
