/*
 * Shows who is about to join which meeting and asks for a confirmation. Everything on display
 * comes from the bag the scene was opened with; nothing is requested or kept here. Pressing the
 * button hands the same details on to the 'videocalling' scene, which gets the class and section
 * only for a student.
 */
import { Image, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { scenes } from '@/core/scenes';
import { t } from '@/i18n';
import { Icon, type IconName } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import type { JoinBag, UserType } from './virtualClasses';

/**
 * A user type without an entry is allowed by the type and gets no button: such a user sees the
 * question but can't go on from here.
 */
const BUTTONS: { [type in UserType]?: { icon: IconName; color: string } } = {
  ADMIN: { icon: 'video', color: '#B84A00' },
  Teacher: { icon: 'video', color: '#B84A00' },
  Student: { icon: 'plus-circle', color: '#00739A' },
};

/** The last step before the room: who joins which class. */
export function VirtualClassJoinScreen(bag: JoinBag) {
  const { userType, userID, Name, profileimage, class_id, section_id, meeting_id, institute_id } = bag;
  const { scale } = useScreen();
  const button = BUTTONS[userType];
  // The scaled size serves as width and height, and half of it as the radius, which makes the
  // photo a circle: a size of 80 gives a radius of 40.
  const photo = scale(80);
  // For anybody but a student the spread value is false, which adds no keys at all, rather than
  // keys that are undefined.
  const join = () =>
    scenes.open('videocalling', {
      title: t('Video_Conference'),
      userID,
      Name,
      profileimage,
      userType,
      ...(userType === 'Student' && { class_id, section_id }),
      meeting_id,
      institute_id,
    });
  return (
    <ScrollView>
      <View style={styles.band}>
        <Image
          source={{ uri: profileimage }}
          style={[styles.photo, { width: photo, height: photo, borderRadius: photo / 2 }]}
        />
        <Text style={styles.who}>Name - {Name}</Text>
        <Text style={styles.who}>Meeting ID - {meeting_id}</Text>
      </View>
      <Text style={styles.question}>Are you sure you want to join this class?</Text>
      {button && (
        <Pressable
          role="button"
          onPress={join}
          style={({ pressed }) => [styles.join, { backgroundColor: button.color }, pressed && styles.pressed]}
        >
          <Icon name={button.icon} size={40} color="white" />
          <Text style={styles.label}>Join</Text>
        </Pressable>
      )}
    </ScrollView>
  );
}

/**
 * The photo has no size here, because the component adds it from the scaled value.
 */
const styles = StyleSheet.create({
  band: { alignItems: 'center', gap: 10, padding: 32, backgroundColor: theme.main },
  photo: { borderWidth: 1, borderColor: theme.line, backgroundColor: theme.card },
  who: { alignSelf: 'stretch', color: 'white', fontSize: 15, fontWeight: '900', textAlign: 'center' },
  question: { margin: 32, color: theme.text, fontSize: 16, fontWeight: '900', textAlign: 'center' },
  join: {
    alignSelf: 'center',
    width: 120,
    height: 120,
    marginBottom: 32,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 12,
  },
  pressed: { opacity: 0.7 },
  label: { color: 'white', fontSize: 16, fontWeight: '700' },
});
