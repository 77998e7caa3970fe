import type { SceneTable } from '@/core/scenes';
import { iOS } from '@/platform/system';
import type { AcademicDetailParams } from './items/AcademicItemDetailScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    admSyllabusUpload: SceneParams['admSyllabus'];
    admNotesUpload: SceneParams['admNotes'];
    admLessonUpload: SceneParams['admLessons'];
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
  stdhomework: {
    load: () => import('./homework/StudentWorkList').then((all) => all.HomeworkStudentListScreen),
    drawer: !iOS,
  },
  stdclassview: { load: () => import('./homework/StudentWorkList').then((all) => all.ClassworkStudentListScreen) },
  acdclasshomework: { load: () => import('./homework/WorkPrincipalTabsScreen') },
  admClassworkTabs: { load: () => import('./homework/WorkAdminTabsScreen') },

  syllabus: { load: () => import('./syllabus/SyllabusForms').then((all) => all.SyllabusTeacherTabsScreen) },
  stdsyllabus: { load: () => import('./syllabus/SyllabusLists').then((all) => all.SyllabusStudentListScreen) },
  acdsyllabus: { load: () => import('./syllabus/SyllabusLists').then((all) => all.SyllabusPrincipalListScreen) },
  admSyllabus: { load: () => import('./syllabus/SyllabusLists').then((all) => all.SyllabusAdminListScreen) },
  admSyllabusUpload: { load: () => import('./syllabus/SyllabusForms').then((all) => all.SyllabusAdminUploadScreen) },

  studymaterial: { load: () => import('./notes/NoteForms').then((all) => all.StudyMaterialTeacherTabsScreen) },
  studymaterialstd: { load: () => import('./notes/NoteLists').then((all) => all.StudyMaterialStudentListScreen) },
  acdNotes: { load: () => import('./notes/NoteLists').then((all) => all.StudyMaterialPrincipalListScreen) },
  admNotes: { load: () => import('./notes/NoteLists').then((all) => all.StudyMaterialAdminListScreen) },
  admNotesUpload: { load: () => import('./notes/NoteForms').then((all) => all.StudyMaterialAdminUploadScreen) },

  lesson: { load: () => import('./lessons/LessonForms').then((all) => all.LessonPlanTeacherTabsScreen) },
  lessonstd: { load: () => import('./lessons/LessonLists').then((all) => all.LessonPlanStudentListScreen) },
  lessonacd: { load: () => import('./lessons/LessonLists').then((all) => all.LessonPlanPrincipalListScreen) },
  admLessons: { load: () => import('./lessons/LessonLists').then((all) => all.LessonPlanAdminListScreen) },
  admLessonUpload: { load: () => import('./lessons/LessonForms').then((all) => all.LessonPlanAdminUploadScreen) },

  academyAttachments: { load: () => import('./items/AcademicAttachmentDetailScreen') },
  academyDetails: { load: () => import('./items/AcademicItemDetailScreen'), ownHeader: true },
};
