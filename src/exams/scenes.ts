import type { SceneTable } from '@/core/scenes';
import { ExamResultScreen } from './online/ExamResultScreen';
import { ExamStartScreen } from './online/ExamStartScreen';
import { ExamStudentListScreen } from './online/ExamStudentListScreen';
import type { ExamBag } from './online/exams';

declare module '@/core/scenes' {
  interface SceneParams {
    attend: ExamBag;
  }
}

export const examScenes: SceneTable = {
  exam: { screen: ExamStudentListScreen },
  attend: { screen: ExamStartScreen },
  result: { screen: ExamResultScreen },
};
