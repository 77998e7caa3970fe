export { default as VideoRoomDemoScreen } from './VideoRoomDemoScreen';
export { default as VirtualClassRoomScreen } from './VirtualClassRoomScreen';
