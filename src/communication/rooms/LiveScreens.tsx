import { type ComponentType, lazy, Suspense } from 'react';
import { fetchScript } from '@/core/fetchScript';
import { loader } from '@/ui/status';

/** Cameras and connections: nobody fetches them who doesn't enter a room. */
const load = () => fetchScript(() => import('./live'));

const later = <Bag extends object>(pick: (live: Awaited<ReturnType<typeof load>>) => ComponentType<Bag>) => {
  const Screen: ComponentType<any> = lazy(async () => ({ default: pick(await load()) }));
  return (bag: Bag) => (
    <Suspense fallback={loader(true)}>
      <Screen {...bag} />
    </Suspense>
  );
};

export const VirtualClassRoom = later((live) => live.VirtualClassRoomScreen);
export const VideoRoomDemo = later((live) => live.VideoRoomDemoScreen);
