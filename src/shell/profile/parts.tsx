/*
 * Holds the building blocks of a profile: a scrolling page, a head with photo and name, cards for
 * details, and the text of an address. They fetch nothing and draw what they are given; the only
 * state is whether the photo failed to load. The page is meant to wrap the head and the cards, and
 * its gap sets them apart.
 */
import { type ReactNode, useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text, View } from 'react-native';
import { shownName } from '@/core/login';
import { noPhoto } from '@/core/settings';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';

/**
 * The tabIndex makes the scrolling area itself focusable, so that it can be reached from a
 * keyboard.
 */
export const ProfilePage = ({ children }: { children: ReactNode }) => (
  <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
    {children}
  </ScrollView>
);

interface HeadProps {
  /**
   * Just the fields that the head draws, so a caller can pass a larger record as it is.
   */
  user: { firstname?: string; lastname?: string; profileimage?: string };
  /**
   * The text to show and not the role's code; left out, no badge is drawn.
   */
  role?: string;
}

/** Whose profile it is. */
export function ProfileHead({ user, role }: HeadProps) {
  const { scale } = useScreen();
  // Stays true after the first error. Should the substitute picture fail too, setting true again
  // changes nothing, so there is no loop.
  const [photoFailed, setPhotoFailed] = useState(false);
  // Width, height and radius come from this one number to keep the photo round: a size of 104
  // gives a radius of 52.
  const size = scale(104);
  return (
    <View style={styles.head}>
      <Image
        source={{ uri: photoFailed || !user.profileimage ? noPhoto('200x200') : user.profileimage }}
        onError={() => setPhotoFailed(true)}
        style={[styles.photo, { width: size, height: size, borderRadius: size / 2 }]}
      />
      <Text style={styles.name}>{shownName(user.firstname, user.lastname)}</Text>
      {role && <Text style={styles.role}>{role}</Text>}
    </View>
  );
}

interface CardProps {
  title?: string;
  /**
   * Drawn inside the title's row, so it has no effect without a title.
   */
  icon?: ImageSourcePropType;
  children: ReactNode;
}

/** Some of the user's details, under a title where they need one. */
export const ProfileCard = ({ title, icon, children }: CardProps) => (
  <View style={styles.card}>
    {title && (
      <View style={styles.cardHead}>
        {icon && <Image source={icon} style={styles.icon} />}
        <Text style={styles.cardTitle}>{title}</Text>
      </View>
    )}
    {children}
  </View>
);

/**
 * Absent and empty parts are filtered out before joining, so they leave no blank lines: ['Road 1',
 * undefined, '', 'State'] gives two lines.
 */
export const AddressText = ({ lines }: { lines: (string | undefined)[] }) => (
  <Text style={styles.address}>{lines.filter(Boolean).join('\n')}</Text>
);

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 640, alignSelf: 'center', padding: 14, gap: 14 },
  head: { alignItems: 'center', gap: 8, paddingVertical: 12 },
  photo: { borderWidth: 3, borderColor: theme.accent, backgroundColor: theme.line },
  name: { color: theme.main, fontSize: 22, fontWeight: '700' },
  role: {
    color: theme.main,
    paddingHorizontal: 14,
    paddingVertical: 4,
    borderRadius: 14,
    backgroundColor: theme.accent,
    overflow: 'hidden',
  },
  card: { padding: 14, borderRadius: 12, borderWidth: 1, borderColor: theme.line, backgroundColor: theme.card },
  cardHead: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 8 },
  icon: { width: 30, height: 30 },
  cardTitle: { color: theme.main, fontSize: 16, fontWeight: '600' },
  address: { color: theme.text, fontSize: 15, lineHeight: 23 },
});
