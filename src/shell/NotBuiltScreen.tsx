import { useScene } from '@/core/scenes';
import { SceneNotice } from '@/ui/SceneNotice';

/** Stands in for a scene that this version of the client doesn't have yet. */
export default function NotBuiltScreen() {
  const { back } = useScene();
  return <SceneNotice icon="clock" text="This part of the app is not ready yet." button="Go back" onPress={back} />;
}
