interface Handlers {
  onCandidate: (candidate: RTCIceCandidate) => void;
  onStream: (stream: MediaStream) => void;
}

/** The connection to somebody else in a call, and the steps by which both sides agree on it. */
export function makePeer(
  connection: RTCPeerConnection,
  own: MediaStream | undefined,
  { onCandidate, onStream }: Handlers,
) {
  /** Ways to reach the other side may be told before its description, without which they mean nothing. */
  let describe = () => {};
  const described = new Promise<void>((done) => {
    describe = done;
  });
  connection.onicecandidate = ({ candidate }) => candidate?.candidate && onCandidate(candidate);
  connection.ontrack = ({ streams: [stream] }) => stream && onStream(stream);
  for (const track of own?.getTracks() ?? []) connection.addTrack(track, own!);

  const accept = async (description: RTCSessionDescriptionInit) => {
    await connection.setRemoteDescription(description);
    describe();
  };
  const settle = async (description: RTCSessionDescriptionInit) => {
    await connection.setLocalDescription(description);
    return connection.localDescription!;
  };
  return {
    offer: async () => {
      // Who sends no picture or no sound asks for that of the other side all the same.
      const sent = connection.getSenders().map(({ track }) => track?.kind);
      for (const kind of ['audio', 'video'])
        if (!sent.includes(kind)) connection.addTransceiver(kind, { direction: 'recvonly' });
      return settle(await connection.createOffer());
    },
    /** Gives another offer whenever the way to the other side is lost: the network was silent, or has changed. */
    onLost: (offerAgain: (offer: RTCSessionDescription) => void) => {
      connection.onconnectionstatechange = () => {
        if (connection.connectionState !== 'failed') return;
        connection
          .createOffer({ iceRestart: true })
          .then(settle)
          .then(offerAgain, () => {}); // closed meanwhile
      };
    },
    answer: async (offer: RTCSessionDescriptionInit) => {
      await accept(offer);
      return settle(await connection.createAnswer());
    },
    accept,
    add: async (candidate: RTCIceCandidateInit) => {
      await described;
      await connection.addIceCandidate(candidate);
    },
    close: () => connection.close(),
  };
}

export type Peer = ReturnType<typeof makePeer>;

/** The socket to a server that carries the messages by which calls come about. */
export interface Line {
  id?: string;
  on: (event: string, handler: (...args: any[]) => void) => unknown;
  emit: (event: string, ...args: unknown[]) => unknown;
  connect: () => unknown;
  disconnect: () => unknown;
}

/** A message that can't be made sense of, or comes for a call that is over, costs nothing but itself. */
export const hear = (line: Line, handlers: Record<string, (...args: any[]) => unknown>) => {
  for (const [event, handle] of Object.entries(handlers))
    line.on(event, (...args) => void (async () => handle(...args))().catch(() => {}));
};
