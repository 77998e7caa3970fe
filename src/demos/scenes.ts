/*
 * Adds two scenes to the app's scene types and pairs each name with its component; the names in
 * `SceneParams` and in the table have to agree.
 */
import type { SceneTable } from '@/core/scenes';
import { AchievementsPlaceholderScreen } from './AchievementsPlaceholderScreen';
import { DemoChartScreen } from './DemoChartScreen';

declare module '@/core/scenes' {
  interface SceneParams {
    achievementsPlaceholder: { title: string };
    chartDemo: { title: string };
  }
}

/** Screens that nothing in the client opens. */
export const demoScenes = {
  achievementsPlaceholder: { screen: AchievementsPlaceholderScreen, ownHeader: true },
  chartDemo: { screen: DemoChartScreen },
} satisfies SceneTable;
