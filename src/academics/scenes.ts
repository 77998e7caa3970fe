import type { SceneTable } from '@/core/scenes';
import type { AcademicDetailParams } from './items/AcademicItemDetailScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    academyDetails: AcademicDetailParams;
    academyAttachments: AcademicDetailParams;
  }
}

export const academicScenes: SceneTable = {
  homework: {
    load: () => import('./homework/WorkTeacherTabsScreen').then((all) => all.HomeworkTeacherTabsScreen),
  },
  classworks: {
    load: () => import('./homework/WorkTeacherTabsScreen').then((all) => all.ClassworkTeacherTabsScreen),
  },
  stdhomework: { load: () => import('./homework/StudentWorkList').then((all) => all.HomeworkStudentListScreen) },
  stdclassview: { load: () => import('./homework/StudentWorkList').then((all) => all.ClassworkStudentListScreen) },
  acdclasshomework: { load: () => import('./homework/WorkPrincipalTabsScreen') },
  admClassworkTabs: { load: () => import('./homework/WorkAdminTabsScreen') },
  lessonacd: {},
  admLessons: {},
  acdsyllabus: {},
  admSyllabus: {},
  acdNotes: {},
  admNotes: {},
  academyAttachments: { load: () => import('./items/AcademicAttachmentDetailScreen') },
  academyDetails: { load: () => import('./items/AcademicItemDetailScreen'), ownHeader: true },
};
