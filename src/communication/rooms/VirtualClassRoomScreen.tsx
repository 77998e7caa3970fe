/*
 * Shows the video room of one class: the own picture, a tile for each remote stream, and a bar of
 * controls. The room object owns the connections and the state; this screen subscribes to that
 * state, renders it and passes presses back to the room's methods. The room is opened when the
 * screen mounts and closed when it unmounts. Leaving by the title bar or by the Close button goes
 * through the same question.
 */
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { io } from 'socket.io-client';
import { signedOut } from '@/core/login';
import { useScene } from '@/core/scenes';
import { addresses } from '@/core/settings';
import { showAlert } from '@/platform/alerts';
import { startCall } from '@/platform/call';
import { VideoView, video } from '@/platform/video';
import { Popup } from '@/ui/Popup';
import { useTitleBar } from '@/ui/TitleBar';
import { useToEdge } from '@/ui/toEdge';
import { useScreen } from '@/ui/useScreen';
import { CallButton, DARK } from './CallButton';
import { VideoRoomIceServers } from './iceServers';
import { Participant } from './Participant';
import { makeRoom, type Ticket } from './room';

/** The video room of a virtual class: everybody sees and hears everybody. */
export default function VirtualClassRoomScreen({ meeting_id, institute_id, userID }: Ticket) {
  const scene = useScene();
  // The initializer runs once per mounted screen, so renders share one room. Making it opens
  // nothing yet: the socket function is called by room.open, after the camera has answered, and
  // connect is called once for each other person.
  const [room] = useState(() =>
    makeRoom(
      { meeting_id, institute_id, userID },
      { ...video, connect: () => video.connect(VideoRoomIceServers) },
      () => io(addresses.SOCKET_URL, { transports: ['websocket', 'polling'] }),
    ),
  );
  const { localStream, isMuted, connectedClients, remoteStreams } = useSyncExternalStore(room.subscribe, room.current);
  const [listed, setListed] = useState(false);
  // Closing is final for a room. If the camera answers only after the cleanup, room.open sees that
  // and releases the stream instead of joining.
  useEffect(() => {
    const endCall = startCall(room.open);
    return () => {
      room.closeStream();
      endCall();
    };
  }, [room]);
  // Who has signed out in another tab is no longer seen or heard. A sign-in there takes the login away for a moment, too.
  useEffect(() => signedOut.subscribe(() => setTimeout(() => signedOut.current() && room.closeStream(), 1000)), [room]);

  // The count includes this device, so 1 means nobody else is there. With 2 or more, OK closes the
  // stream but stays on the screen; closing resets the count to 0, so the next attempt takes the
  // second branch, whose OK goes back. The title passed in is used only there.
  const leave = (title: string) =>
    connectedClients > 1
      ? showAlert({
          title: 'Warning',
          text: 'Are you sure you want to end this class?',
          buttons: [{ text: 'Cancel' }, { text: 'OK', onPress: room.closeStream }],
          cancelable: false,
        })
      : showAlert({
          title,
          text: 'There are no user connected right now.',
          buttons: [{ text: 'OK', onPress: scene.back }],
          cancelable: false,
        });
  useTitleBar({ onBack: () => leave('Message') });

  // The own view is silent, so that one doesn't hear oneself. The others go by their socket id,
  // which is the key, the name on the tile and the argument of the room's methods.
  return (
    <View style={[styles.room, useToEdge()]}>
      <ScrollView contentContainerStyle={styles.tiles}>
        <Picture>{localStream && <VideoView stream={localStream} label="You" silent />}</Picture>
        {remoteStreams.map(({ id, stream, isPause, isMuted }) => (
          <RemotStream
            key={id}
            streamURL={stream}
            Name={id}
            isPause={isPause}
            isMuted={isMuted}
            OnPausePlay={() => room.pausePlayRemoteStream(id)}
            OnMuteUnmute={() => room.muteUnmuteRemoteStream(id)}
            onRemove={() => room.removestreamConnection(id)}
          />
        ))}
      </ScrollView>
      <BottomTabs
        MuteToggle={room.toggleMute}
        DisabledMute={!localStream}
        Mute={isMuted}
        SwitchCamera={room.switchCamera}
        ParticipantDialog={() => setListed(true)}
        onClickEnd={() => leave('Warning')}
      />
      <Popup visible={listed} title="Participants" onClose={() => setListed(false)} amber>
        <ScrollView style={styles.people}>
          {remoteStreams.map(({ id }) => (
            <Participant key={id} name={id} />
          ))}
        </ScrollView>
      </Popup>
    </View>
  );
}

/** The place of one picture, black while there is none, and what stands under it. */
function Picture({ children, strip }: { children: ReactNode; strip?: ReactNode }) {
  // If scale changes nothing, a screen of 800 by 400 gives tiles 380 wide and 220 high, and two of
  // them with the gap of 10 take 770. Upright, 400 by 800 gives one tile per line, 380 by 270.
  const { width, height, scale } = useScreen();
  // On a device held sideways, two stand side by side.
  const [wide, high] =
    width > height ? [width / 2 - scale(20), height * 0.55] : [width - scale(20), height / 2.5 - scale(50)];
  // The fixed height belongs to the picture alone; a strip makes the whole tile taller.
  return (
    <View style={{ width: wide }}>
      <View style={[styles.picture, { height: high }]}>{children}</View>
      {strip}
    </View>
  );
}

interface RemoteProps {
  /** What the video view shows. */
  streamURL: MediaStream;
  /**
   * Appears in the strip, cut to one line, and also labels the video view.
   */
  Name: string;
  /**
   * Turns the button into Play and colours it red. In the room, a paused stream has its sound
   * tracks disabled too, even if isMuted is false.
   */
  isPause: boolean;
  isMuted: boolean;
  OnPausePlay: () => void;
  OnMuteUnmute: () => void;
  /**
   * Closes the connection to this person and takes the tile away on this device.
   */
  onRemove: () => void;
}

/** Somebody else in the room, who can be paused, muted or removed for oneself. */
export const RemotStream = (props: RemoteProps) => (
  <Picture
    strip={
      <View style={styles.strip}>
        <Text style={styles.name} numberOfLines={1}>
          {props.Name}
        </Text>
        <CallButton
          label={props.isPause ? 'Play this participant' : 'Pause this participant'}
          icon={props.isPause ? 'play' : 'pause'}
          red={props.isPause}
          onPress={props.OnPausePlay}
        />
        <CallButton
          label={props.isMuted ? 'Unmute this participant' : 'Mute this participant'}
          icon={props.isMuted ? 'volume-x' : 'volume-2'}
          red={props.isMuted}
          onPress={props.OnMuteUnmute}
        />
        <CallButton label="Remove this participant" icon="x" red onPress={props.onRemove} />
      </View>
    }
  >
    <VideoView stream={props.streamURL} label={props.Name} />
  </Picture>
);

interface BarProps {
  MuteToggle: () => void;
  /**
   * True while there is no own stream, as before the camera has answered or after capturing
   * failed.
   */
  DisabledMute: boolean;
  /**
   * The icon shows the present state, the text what a press will do: muted shows a crossed
   * microphone and "Unmute".
   */
  Mute: boolean;
  SwitchCamera: () => void;
  ParticipantDialog: () => void;
  onClickEnd: () => void;
}

export const BottomTabs = (props: BarProps) => (
  <View style={styles.bar}>
    <CallButton
      text={props.Mute ? 'Unmute' : 'Mute'}
      icon={props.Mute ? 'mic-off' : 'mic'}
      red={props.Mute}
      onPress={props.MuteToggle}
      disabled={props.DisabledMute}
    />
    <CallButton text="Switch" icon="refresh-cw" onPress={props.SwitchCamera} />
    <CallButton text="Participants" icon="users" onPress={props.ParticipantDialog} />
    <CallButton text="Close" icon="x" red onPress={props.onClickEnd} />
  </View>
);

/**
 * The name takes the free width of its strip, which pushes the buttons to the right end. The list
 * of people doesn't grow beyond its content, but may shrink and then scrolls.
 */
const styles = StyleSheet.create({
  room: { flex: 1, backgroundColor: DARK },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 10, paddingVertical: 10 },
  picture: { backgroundColor: 'black' },
  strip: { flexDirection: 'row', alignItems: 'center', paddingLeft: 12, backgroundColor: 'black' },
  name: { flex: 1, color: 'white', fontSize: 14 },
  bar: { flexDirection: 'row', backgroundColor: DARK },
  people: { flexGrow: 0, flexShrink: 1 },
});
