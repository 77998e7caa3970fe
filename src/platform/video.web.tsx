import { useLayoutEffect, useRef } from 'react';
import type { Video, VideoViewProps } from './videoTypes';

const connections = new Set<RTCPeerConnection>();

/** The browser's camera and microphone, and its connections to other devices. */
export const video: Video = {
  connect: (iceServers) => {
    for (const one of connections) if (one.connectionState === 'closed') connections.delete(one);
    const connection = new RTCPeerConnection({ iceServers });
    connections.add(connection);
    return connection;
  },
  // A page that doesn't come over https has no `mediaDevices`: that fails like a camera that is refused.
  capture: async (wishes) => navigator.mediaDevices.getUserMedia(wishes),
  // A browser's track stays with its camera: that of the other one takes its place, also where it is being sent.
  switchCamera: async (stream) => {
    for (const old of stream.getVideoTracks()) {
      const facingMode = old.getSettings().facingMode === 'environment' ? 'user' : 'environment';
      old.stop(); // many phones open one camera at a time
      const wished = old.getConstraints();
      const film = (video: MediaTrackConstraints) => navigator.mediaDevices.getUserMedia({ video });
      // Where the other camera can't be had, the picture of the first one goes on.
      const [fresh] = (await film({ ...wished, facingMode }).catch(() => film(wished))).getVideoTracks();
      if (!stream.getTracks().includes(old)) return fresh!.stop(); // released meanwhile
      fresh!.enabled = old.enabled;
      stream.removeTrack(old);
      stream.addTrack(fresh!);
      const senders = [...connections].flatMap((connection) => connection.getSenders());
      // One whose other side has left refuses, and the others are served all the same.
      await Promise.allSettled(senders.map((sender) => sender.track === old && sender.replaceTrack(fresh!)));
    }
  },
  release: (stream) => {
    for (const track of stream.getTracks()) {
      track.stop();
      stream.removeTrack(track);
    }
  },
};

export function VideoView({ stream, label, silent }: VideoViewProps) {
  const view = useRef<HTMLVideoElement>(null);
  useLayoutEffect(() => {
    view.current!.srcObject = stream;
  }, [stream]);
  return (
    <video
      ref={view}
      aria-label={label}
      autoPlay
      playsInline
      muted={silent}
      style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'contain' }}
    />
  );
}
