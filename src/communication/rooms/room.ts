import type { Id } from '@/core/login';
import { same } from '@/core/records';
import type { Video } from '@/platform/videoTypes';
import { watched } from '@/platform/watched';
import { hear, type Line, makePeer, type Peer } from './peer';

/** Which class it is, and who comes. */
export interface Ticket {
  meeting_id: string;
  institute_id?: Id;
  userID?: Id;
}

/** What arrives from somebody else in the room; `id` is the other's socket. */
export interface RemoteStreamRecord {
  id: string;
  stream: MediaStream;
  isMuted: boolean;
  isPause: boolean;
}

interface RoomMembershipRecord {
  room_id: Id;
  institute_id: Id;
  userArray: { socket_id: string }[];
}

const START = {
  localStream: undefined as MediaStream | undefined,
  /** Whether the own microphone is off. */
  isMuted: false,
  connectedClients: 0,
  /** In the order in which they came. */
  remoteStreams: [] as RemoteStreamRecord[],
};

/** Size, shape and pace are wishes: a camera that can't fulfil them is still a camera. */
const WISHES: MediaStreamConstraints = {
  audio: true,
  video: {
    facingMode: 'user',
    width: { ideal: 640 },
    height: { ideal: 480 },
    frameRate: { ideal: 30 },
  },
};

/** What is paused is silent too, whether it is muted or not. */
function play({ stream, isPause, isMuted }: RemoteStreamRecord) {
  for (const track of stream.getTracks()) track.enabled = !isPause && !(isMuted && track.kind === 'audio');
}

/**
 * The book-keeping of a video room, in which every two people are connected with each other: who is in it, who calls whom,
 * and what is seen and heard of the others. Who is in the room already calls the newcomer.
 */
export function makeRoom(
  { meeting_id, institute_id, userID }: Ticket,
  video: Pick<Video, 'capture' | 'switchCamera' | 'release'> & { connect: () => RTCPeerConnection },
  openLine: () => Line,
) {
  const state = watched(START);
  const change = (changes: Partial<typeof START>) => state.set({ ...state.current(), ...changes });
  const connections = new Map<string, Peer>();
  let line: Line | undefined;
  /** Until the room has heard of this device, all others were there before, and call it. */
  let announced = false;
  let ended = false;

  const drop = (id: string) => {
    connections.get(id)?.close();
    change({ remoteStreams: state.current().remoteStreams.filter((record) => record.id !== id) });
  };
  const dropAll = () => {
    for (const peer of connections.values()) peer.close();
    connections.clear();
    change({ remoteStreams: [] });
  };
  const mark = (id: string, marks: (record: RemoteStreamRecord) => Partial<RemoteStreamRecord>) => {
    const remoteStreams = state
      .current()
      .remoteStreams.map((record) => (record.id === id ? { ...record, ...marks(record) } : record));
    remoteStreams.forEach(play);
    change({ remoteStreams });
  };

  const show = (id: string, stream: MediaStream) => {
    const { remoteStreams } = state.current();
    const record = { id, stream, isMuted: false, isPause: false };
    const known = remoteStreams.find((one) => one.id === id);
    if (!known) change({ remoteStreams: [...remoteStreams, record] });
    // Picture and sound of one stream are told one after the other.
    else if (known.stream !== stream)
      change({ remoteStreams: remoteStreams.map((one) => (one === known ? record : one)) });
  };

  const join = (line: Line) => {
    /** Says something to somebody, unless their connection has ended meanwhile. */
    const tell = (id: string, peer: Peer, message: object) =>
      connections.get(id) === peer && line.emit('signal', id, JSON.stringify(message));
    const meet = (id: string) => {
      const peer: Peer = makePeer(video.connect(), state.current().localStream, {
        onCandidate: (ice) => tell(id, peer, { ice }),
        onStream: (stream) => connections.get(id) === peer && show(id, stream),
      });
      connections.set(id, peer);
    };

    hear(line, {
      // A lost connection is restored under a new id: for the others, a newcomer enters. So everything begins anew.
      connect: () => {
        dropAll();
        announced = false;
        line.emit('create or join', meeting_id, institute_id, userID);
        line.emit('user_parameter', { number: meeting_id, institute_id });
      },
      'user-joined': async (newcomer: string, ...more: unknown[]) => {
        announced ||= newcomer === line.id;
        const room = (more[4] as RoomMembershipRecord[]).find(
          (one) => same(one.room_id, meeting_id) && same(one.institute_id, institute_id),
        );
        if (!room) return;
        change({ connectedClients: room.userArray.length });
        for (const { socket_id } of room.userArray)
          if (socket_id !== line.id && !connections.has(socket_id)) meet(socket_id);
        const peer = connections.get(newcomer);
        if (!peer || !announced) return;
        peer.onLost((sdp) => tell(newcomer, peer, { sdp }));
        tell(newcomer, peer, { sdp: await peer.offer() });
      },
      signal: async (sender: string, text: string) => {
        const peer = connections.get(sender);
        const { sdp, ice } = JSON.parse(text);
        if (!peer) return;
        if (ice) await peer.add(ice);
        else if (sdp.type === 'offer') tell(sender, peer, { sdp: await peer.answer(sdp) });
        else await peer.accept(sdp);
      },
      'user-left': (id: string) => {
        change({ connectedClients: state.current().connectedClients - 1 });
        drop(id);
        connections.delete(id);
      },
      error: () => line.connect(),
      // The socket comes back by itself, unless the server has closed it, as when it is started anew.
      disconnect: (why: string) => {
        if (why === 'io server disconnect') setTimeout(() => ended || line.connect(), 1000);
      },
    });
  };

  return {
    subscribe: state.subscribe,
    current: state.current,
    /** Enters once camera and microphone have answered: who came before would stay invisible to the others. */
    open: async () => {
      const localStream = await video.capture(WISHES).catch(() => undefined);
      if (ended) return localStream && video.release(localStream);
      change({ localStream });
      line = openLine();
      join(line);
    },
    toggleMute: () => {
      const { localStream, isMuted } = state.current();
      if (!localStream) return;
      for (const track of localStream.getAudioTracks()) track.enabled = isMuted;
      change({ isMuted: !isMuted });
    },
    switchCamera: async () => {
      const { localStream } = state.current();
      if (localStream) await video.switchCamera(localStream).catch(() => {});
    },
    pausePlayRemoteStream: (id: string) => mark(id, ({ isPause }) => ({ isPause: !isPause })),
    muteUnmuteRemoteStream: (id: string) => mark(id, ({ isMuted }) => ({ isMuted: !isMuted })),
    /** Shows somebody no longer. Still known, the other isn't called again. */
    removestreamConnection: drop,
    /** Ends the class for this device: nothing of it stays open. */
    closeStream: () => {
      ended = true;
      const { localStream } = state.current();
      dropAll();
      line?.disconnect();
      if (localStream) video.release(localStream);
      state.set(START);
    },
  };
}
