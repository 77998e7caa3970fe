/** Camera, microphone and connections of the device, in the browser's own terms. */
export interface Video {
  connect: (iceServers: RTCIceServer[]) => RTCPeerConnection;
  /** Asks the user for camera and microphone, where that is needed. */
  capture: (wishes: MediaStreamConstraints) => Promise<MediaStream>;
  /** Turns from the camera at the front to that at the back, and back again. */
  switchCamera: (stream: MediaStream) => Promise<unknown>;
  /** Switches camera and microphone off. */
  release: (stream: MediaStream) => void;
}

export interface VideoViewProps {
  stream: MediaStream;
  /** What it is called, for people who hear the screen. */
  label: string;
  /** One's own sound isn't played. */
  silent?: boolean;
}
