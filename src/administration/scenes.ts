import type { SceneTable } from '@/core/scenes';
import AcademicMenuScreen from './AcademicMenuScreen';
import type { AcademicBag } from './academicMenu';

declare module '@/core/scenes' {
  interface SceneParams {
    acdstream: AcademicBag;
    acddesignation: AcademicBag;
    acdsection: AcademicBag;
    acdyear: AcademicBag;
    acdfinancial: AcademicBag;
    acdclasshomework: AcademicBag;
    lessonacd: AcademicBag;
    acdsyllabus: AcademicBag;
    acdAssignment: AcademicBag;
    acdNotes: AcademicBag;
    admClassworkTabs: AcademicBag;
    admLessons: AcademicBag;
    admSyllabus: AcademicBag;
    admAssignments: AcademicBag;
    admNotes: AcademicBag;
  }
}

export const administrationScenes: SceneTable = {
  academic: { screen: AcademicMenuScreen },
  acdstream: {},
  acddesignation: {},
  acdsection: {},
  acdyear: {},
  acdfinancial: {},
};
