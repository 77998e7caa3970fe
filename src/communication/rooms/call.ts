/*
 * Connects two devices through a signalling server and keeps the state a screen can subscribe to.
 * The caller opens the line first and then names the room with create; the server's 'created' or
 * 'joined' decides the role and starts the camera. Who joined reports 'ready' once there is a
 * stream, whereupon the creator makes the offer and the other side answers. Candidates travel
 * alongside, and closing ends the call for good.
 */
import type { Id } from '@/core/login';
import type { Video } from '@/platform/videoTypes';
import { watched } from '@/platform/watched';
import { hear, type Line, makePeer, type Peer } from './peer';

const START = {
  localStream: undefined as MediaStream | undefined,
  isMuted: false,
  /** What arrives from the other device, and whose it is where that is told. */
  remoteStreams: [] as { stream: MediaStream; name?: string }[],
};

interface Manner {
  wishes: MediaStreamConstraints;
  /** On some servers each message says whose it is, and holds its description whole. */
  signed?: { userID?: Id; Name?: string };
}

/** A call between two devices in a numbered room. Who was there first calls the other. */
export function makeCall(
  { wishes, signed }: Manner,
  video: Pick<Video, 'capture' | 'switchCamera' | 'release'> & { connect: () => RTCPeerConnection },
) {
  const state = watched(START);
  // Replaces the state by a copy, so START keeps its values and can be set again at the end.
  const change = (changes: Partial<typeof START>) => state.set({ ...state.current(), ...changes });
  let line: Line | undefined;
  let peer: Peer | undefined;
  let room = '';
  let isCreated = false;
  let ended = false;

  // Kept as a promise so that the camera is asked for once, and 'ready' can wait for a capture
  // still under way.
  let camera: Promise<MediaStream | undefined> | undefined;
  const film = async () => {
    const localStream = await video.capture(wishes).catch(() => undefined);
    if (!ended) change({ localStream });
    else if (localStream) video.release(localStream);
    // No stream means no 'ready' and no offer: both handlers stop on undefined.
    return ended ? undefined : localStream;
  };

  const say = (event: string, message: object) => line?.emit(event, { ...message, room });
  // For user 7, a signed offer carries FromID 7 and an answer carries id 7, each with type and sdp
  // nested under sdp. Unsigned messages are flat.
  const describe = ({ type, sdp }: RTCSessionDescription) => {
    if (!signed) return say(type, { type, sdp });
    const { userID, Name } = signed;
    say(type, { type, sdp: { type, sdp }, [type === 'offer' ? 'FromID' : 'id']: userID, Name });
  };
  const described = ({ type, sdp }: any): RTCSessionDescriptionInit => (signed ? sdp : { type, sdp });

  let name: string | undefined;
  const hangUp = () => {
    peer?.close();
    peer = undefined;
    change({ remoteStreams: [] });
  };
  const call = () => {
    peer?.close();
    peer = makePeer(video.connect(), state.current().localStream, {
      onCandidate: ({ candidate, sdpMid, sdpMLineIndex }) =>
        say('candidate', {
          type: 'candidate',
          label: sdpMLineIndex,
          id: sdpMid,
          candidate,
          ...(signed && { From: signed.userID, Name: signed.Name }),
        }),
      onStream: (stream) => {
        // Unsigned calls keep only the newest stream; signed ones keep earlier streams too, but
        // the same one just once, as its sound and picture are reported separately.
        const others = state.current().remoteStreams.filter((one) => signed && one.stream !== stream);
        change({ remoteStreams: [...others, { stream, name }] });
      },
    });
    return peer;
  };

  return {
    subscribe: state.subscribe,
    current: state.current,
    open: (server: Line) => {
      line = server;
      hear(line, {
        created: () => {
          isCreated = true;
          camera ??= film();
        },
        joined: async () => {
          isCreated = false;
          camera ??= film();
          if (await camera) line?.emit('ready', room);
        },
        ready: async () => {
          if (isCreated && (await camera)) describe(await call().offer());
        },
        offer: async (message) => {
          // The creator makes offers and doesn't take any, so the two sides can't offer at once.
          if (isCreated) return;
          name = message.Name;
          describe(await call().answer(described(message)));
        },
        answer: (message) => {
          name = message.Name;
          return peer?.accept(described(message));
        },
        candidate: ({ id, label, candidate }) => peer?.add({ sdpMid: id, sdpMLineIndex: label, candidate }),
        disconnect: () => signed && hangUp(),
      });
    },
    create: (number: string) => {
      room = number;
      if (!ended) line?.emit('create or join', room);
    },
    /** There must be somebody to be mute for. */
    toggleMute: () => {
      const { localStream, isMuted, remoteStreams } = state.current();
      if (!localStream || !remoteStreams.length) return;
      for (const track of localStream.getAudioTracks()) track.enabled = isMuted;
      change({ isMuted: !isMuted });
    },
    switchCamera: async () => {
      const { localStream } = state.current();
      if (localStream) await video.switchCamera(localStream).catch(() => {});
    },
    /** Ends the call for good: nothing of it stays open. */
    closeStreams: () => {
      // Set first, so that a capture finishing later releases its stream instead of showing it.
      ended = true;
      const { localStream } = state.current();
      hangUp();
      line?.disconnect();
      if (localStream) video.release(localStream);
      state.set(START);
    },
  };
}
