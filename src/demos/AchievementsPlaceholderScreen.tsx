import { ScrollView } from 'react-native';
import { useScene } from '@/core/scenes';
import { ScreenHeader } from '@/ui/ScreenHeader';

/** The page on which achievements are to stand. No door leads here at present. */
export function AchievementsPlaceholderScreen({ title }: { title: string }) {
  const { back } = useScene();
  return (
    <>
      <ScreenHeader headerTitle={title} onLeftPress={back} />
      <ScrollView />
    </>
  );
}
