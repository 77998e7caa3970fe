export { default as VirtualClassRoomScreen } from './VirtualClassRoomScreen';
