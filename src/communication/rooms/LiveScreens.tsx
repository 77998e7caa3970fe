import { later } from '@/ui/later';
import { loader } from '@/ui/status';

/** Cameras and connections: nobody fetches them who doesn't enter a room. */
const live = () => import('./live');

export const VirtualClassRoom = later(async () => ({ default: (await live()).VirtualClassRoomScreen }), loader(true));
export const VideoRoomDemo = later(async () => ({ default: (await live()).VideoRoomDemoScreen }), loader(true));
