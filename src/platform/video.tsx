import { StyleSheet } from 'react-native';
import { mediaDevices, RTCPeerConnection, RTCView } from 'react-native-webrtc';
import type { Video, VideoViewProps } from './videoTypes';

/** The phone's camera and microphone, and its connections to other devices. */
export const video: Video = {
  connect: (iceServers) => new RTCPeerConnection({ iceServers } as object) as any,
  capture: (wishes) => mediaDevices.getUserMedia(wishes as object) as Promise<any>,
  switchCamera: async (stream) => {
    for (const track of stream.getVideoTracks()) {
      const facingMode = track.getSettings().facingMode === 'user' ? 'environment' : 'user';
      // What isn't wished for again falls back to a far larger picture.
      await track.applyConstraints({ ...track.getConstraints(), facingMode });
    }
  },
  release: (stream) => {
    for (const track of stream.getTracks()) track.stop();
    (stream as any).release();
  },
};

export const VideoView = ({ stream }: VideoViewProps) => (
  <RTCView streamURL={(stream as any).toURL()} objectFit="contain" style={StyleSheet.absoluteFill} />
);
