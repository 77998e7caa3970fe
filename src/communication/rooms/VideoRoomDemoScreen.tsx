/*
 * Runs a trial video call and draws it in the look that the chosen demonstration asks for. The
 * call object lives outside React's state: the screen subscribes to it, and the buttons call its
 * methods, whose changes come back as a new snapshot. The socket is opened after the first render
 * and the streams are closed when the screen goes. The room number and the drawing are all that
 * the screen keeps for itself. Box, BottomTabs and Button are plain pieces without state of the
 * call.
 */
import { type ReactNode, useEffect, useState, useSyncExternalStore } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { io } from 'socket.io-client';
import { VideoView, video } from '@/platform/video';
import { Icon } from '@/ui/Icon';
import { useScreen } from '@/ui/useScreen';
import { CallButton, DARK } from './CallButton';
import { makeCall } from './call';
import { type Demo, type DemoBag, demos } from './demos';
import { Participant } from './Participant';

/** A call between two devices, by which one tries whether video works with a server. No door leads here at present. */
export default function VideoRoomDemoScreen({ demo: kind, userType, userID, Name }: DemoBag) {
  const demo: Demo = demos[kind];
  // The initializer runs once per mounted screen, so the call survives every render. Making it in
  // the body instead would start a fresh call each time. It also means that later changes of the
  // props don't reach the call. `connect` is wrapped so that each connection gets the ICE servers
  // of this demonstration.
  const [call] = useState(() =>
    makeCall(
      { wishes: demo.wishes, signed: demo.signed ? { userID, Name } : undefined },
      { ...video, connect: () => video.connect(demo.iceServers) },
    ),
  );
  // Both functions are passed without their object, so they must work without `this`. `current`
  // has to return the same snapshot until something changes, or React would keep rendering.
  const { localStream, isMuted, remoteStreams } = useSyncExternalStore(call.subscribe, call.current);
  // Undefined means that nothing has been typed yet, and Create then does nothing. A demonstration
  // that takes any number starts with an empty text instead, so Create works at once.
  const [RoomNumber, setRoomNumber] = useState<string | undefined>(demo.anyNumber ? '' : undefined);
  const { scale } = useScreen();
  // Only the newest remote stream counts here; with none, `at(-1)` gives undefined. The tiles draw
  // the whole list instead.
  const other = remoteStreams.at(-1)?.stream;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a scene shows one demonstration
  useEffect(() => {
    // Without a server no socket is made, yet the cleanup below is still returned. Where no
    // transports are named, `io` gets undefined and uses its own defaults.
    if (demo.server) call.open(io(demo.server, demo.transports && { transports: demo.transports }));
    return call.closeStreams;
  }, [call]);

  // Silent, because this is the device's own stream.
  const own = localStream && <VideoView stream={localStream} label="You" silent />;
  const others = other && <VideoView stream={other} label="The other" />;
  // For the toolbar look: a teacher sees the own picture, a student the other's. Any other
  // `userType` finds no entry. While the picture is missing, the value is falsy and the bar under
  // it is disabled.
  const shown = { Teacher: own, Student: others }[userType ?? ''];
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <View style={styles.row}>
        <TextInput
          value={RoomNumber ?? ''}
          onChangeText={setRoomNumber}
          placeholder="Enter Room ID"
          aria-label="Enter Room ID"
          keyboardType="numeric"
          returnKeyType="done"
          style={[styles.number, { fontSize: scale(13) }]}
        />
        <Button
          text=" Create "
          disabled={demo.anyNumber && !!other}
          onPress={() => RoomNumber !== undefined && call.create(RoomNumber)}
        />
      </View>
      {demo.looks === 'toolbar' ? (
        <>
          {(userType === 'Teacher' || userType === 'Student') && (
            <Box width={100}>
              {shown}
              <BottomTabs
                Mute={isMuted}
                isPause={false}
                MuteToggle={call.toggleMute}
                SwitchCamera={call.switchCamera}
                disabled={!shown}
              />
            </Box>
          )}
          <View style={styles.people}>
            <View style={styles.head}>
              <Icon name="users" color="white" />
              <Text style={styles.text}>Paritcipants</Text>
            </View>
            {['First participant', 'Second participant'].map((name) => (
              <Participant key={name} name={name} color="white" />
            ))}
          </View>
        </>
      ) : (
        <>
          {localStream && (
            <View style={styles.row}>
              <Button text="Switch camera" onPress={call.switchCamera} />
              <Button text={`${isMuted ? 'Unmute' : 'Mute'} stream`} disabled={!other} onPress={call.toggleMute} />
            </View>
          )}
          {demo.looks === 'tiles' ? (
            <View style={styles.tiles}>
              <Box width={40} name={Name}>
                {own}
              </Box>
              {remoteStreams.map(({ stream, name }) => (
                <Box key={stream.id} width={40} name={name}>
                  <VideoView stream={stream} label={name ?? 'The other'} />
                </Box>
              ))}
            </View>
          ) : (
            <>
              <Box width={90}>{own}</Box>
              <Box width={90}>{others}</Box>
            </>
          )}
          <Button text="Click to stop call" onPress={call.closeStreams} />
        </>
      )}
    </ScrollView>
  );
}

/** The place of one picture, in percent of the window's width. */
function Box({ width, name, children }: { width: number; name?: string; children: ReactNode }) {
  // The height comes from the screen and not from the content, so the black field keeps its size
  // while there is no picture in it.
  const { high } = useScreen();
  return (
    <View style={{ width: `${width}%` }}>
      <View style={[styles.box, { height: high(40) }]}>{children}</View>
      {name && <Text style={[styles.text, styles.name]}>{name}</Text>}
    </View>
  );
}

interface BarProps {
  /**
   * True while the microphone is off. The icon then shows that state in red, while the label says
   * what a press will do: "Unmute".
   */
  Mute: boolean;
  /**
   * True while the picture is paused. Unlike the microphone, icon and label both show what a press
   * will do: "play".
   */
  isPause: boolean;
  MuteToggle: () => void;
  SwitchCamera: () => void;
  PlayPause?: () => void;
  onClickEnd?: () => void;
  /** There is no picture yet. */
  disabled: boolean;
}

/**
 * Keeps no state: what it shows follows from the props, so the owner must pass new values after a
 * press. `disabled` is taken out because it holds for all four buttons alike.
 */
export const BottomTabs = ({ disabled, ...props }: BarProps) => (
  <View style={styles.bar}>
    <CallButton
      label={props.Mute ? 'Unmute' : 'Mute'}
      icon={props.Mute ? 'mic-off' : 'mic'}
      red={props.Mute}
      onPress={props.MuteToggle}
      disabled={disabled}
    />
    <CallButton label="Switch camera" icon="refresh-cw" onPress={props.SwitchCamera} disabled={disabled} />
    <CallButton
      label={props.isPause ? 'Play' : 'Pause'}
      icon={props.isPause ? 'play' : 'pause'}
      red={props.isPause}
      onPress={props.PlayPause}
      disabled={disabled}
    />
    <CallButton label="Close" icon="x" red onPress={props.onClickEnd} disabled={disabled} />
  </View>
);

/**
 * Fades only when disabled; unlike CallButton it gives no sign of being pressed.
 */
const Button = ({ text, onPress, disabled }: { text: string; onPress: () => void; disabled?: boolean }) => (
  <Pressable role="button" onPress={onPress} disabled={disabled} style={[styles.button, disabled && styles.faint]}>
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * In `tiles`, two boxes of 40 percent and a gap of 20 fit side by side: at a width of 400 that is
 * 160 + 20 + 160 = 340. A third would need 520 and wraps to the next line.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: DARK },
  content: { alignItems: 'center', gap: 10, paddingVertical: 10 },
  row: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 8 },
  number: { width: '70%', height: 44, paddingHorizontal: 12, backgroundColor: 'white', color: 'black' },
  button: { minHeight: 44, paddingHorizontal: 12, justifyContent: 'center', backgroundColor: '#1565C0' },
  faint: { opacity: 0.5 },
  text: { color: 'white', fontSize: 15 },
  name: { textAlign: 'right' },
  box: { justifyContent: 'flex-end', backgroundColor: 'black' },
  tiles: { alignSelf: 'stretch', flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 20 },
  people: { alignSelf: 'stretch', padding: 10 },
  head: { flexDirection: 'row', gap: 8 },
  bar: { flexDirection: 'row', justifyContent: 'space-around' },
});
