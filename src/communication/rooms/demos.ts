import { settings } from '@/core/settings';
import { iceServers, VideoRoomIceServers } from './iceServers';

/** In what the demonstrations of a call between two devices differ. */
export interface Demo {
  server: string;
  /** How the server is reached; in any way unless given. */
  transports?: string[];
  iceServers: RTCIceServer[];
  wishes: MediaStreamConstraints;
  looks: 'boxes' | 'toolbar' | 'tiles';
  /** An empty number names a room too, and nobody makes a second one during a call. */
  anyNumber?: boolean;
  /** Each message says whose it is. */
  signed?: boolean;
}

const { server, altServer, lanServer, lanStunUrl } = settings.videoDemo;
const usual: Demo = { server, iceServers: VideoRoomIceServers, wishes: { audio: true, video: true }, looks: 'boxes' };
const transports = ['websocket'];

export const demos = {
  VideoRoomDemoScreen: { ...usual, transports },
  VideoRoomAltPortDemoScreen: { ...usual, server: altServer },
  VideoRoomToolbarDemoScreen: { ...usual, looks: 'toolbar' },
  VideoRoomHooksDemoScreen: { ...usual, transports, anyNumber: true },
  VideoRoomLanDemoScreen: {
    server: lanServer,
    transports,
    iceServers: iceServers({ ...settings.relays, stunUrl: lanStunUrl }),
    wishes: { audio: true, video: { width: { ideal: 500 }, height: { ideal: 300 }, frameRate: { ideal: 30 } } },
    looks: 'tiles',
    signed: true,
  },
} satisfies Record<string, Demo>;

export interface DemoBag {
  title: string;
  demo: keyof typeof demos;
  userType?: string;
  userID?: string | number;
  Name?: string;
}
