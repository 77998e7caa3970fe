import type { SceneTable } from '@/core/scenes';
import type { AcademicDetailParams } from './items/AcademicItemDetailScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    academyDetails: AcademicDetailParams;
  }
}

export const academicScenes: SceneTable = {
  acdclasshomework: {},
  admClassworkTabs: {},
  lessonacd: {},
  admLessons: {},
  acdsyllabus: {},
  admSyllabus: {},
  acdNotes: {},
  admNotes: {},
  academyDetails: { load: () => import('./items/AcademicItemDetailScreen'), ownHeader: true },
};
