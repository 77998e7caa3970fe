import { useEffect, useState } from 'react';
import { Image, type ImageSourcePropType, ScrollView, StyleSheet, Text, View } from 'react-native';
import type { TileScenes } from '@/core/launchParams';
import { fullName, type RoleCode } from '@/core/login';
import { noPhoto } from '@/core/settings';
import { t } from '@/i18n';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { DetailRow } from './DetailRow';
import { type Address, askAddress } from './places';

const ROLES: Record<RoleCode, string> = {
  SCH_TEACHER: 'Teacher',
  SCH_STUDENT: 'Student',
  SCH_PRINCIPAL: 'Principal',
  SCH_PARENT: 'Parent',
  SCH_ADMIN: 'Administrator',
  SECURITY_OFFICER: 'Security Officer',
};

/** The signed-in user's own details. */
export default function ProfileScreen(user: Partial<TileScenes['profile']>) {
  const { scale } = useScreen();
  const [place, setPlace] = useState<Partial<Address>>({});
  const [photoFailed, setPhotoFailed] = useState(false);

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked when the screen opens
  useEffect(() => {
    let open = true;
    void askAddress(user.userid, (found) => open && setPlace((old) => ({ ...old, ...found })));
    return () => {
      open = false;
    };
  }, []);

  const size = scale(104);
  const address = [place.address ?? user.address, place.cityname, place.statename, place.countryname];
  return (
    <ScrollView tabIndex={0} contentContainerStyle={styles.page}>
      <View style={styles.head}>
        <Image
          source={{ uri: photoFailed || !user.profileimage ? noPhoto('200x200') : user.profileimage }}
          onError={() => setPhotoFailed(true)}
          style={[styles.photo, { width: size, height: size, borderRadius: size / 2 }]}
        />
        <Text style={styles.name}>{fullName(user.firstname, user.lastname)}</Text>
        {user.role && <Text style={styles.role}>{ROLES[user.role]}</Text>}
      </View>
      <Card>
        <DetailRow detailTitle={t('PROFILE_INSTITUTE_NAME')} detailname={user.institutename ?? ''} />
        {user.admissionnumber !== undefined && (
          <DetailRow detailTitle={t('PROFILE_ADMISSION_NO')} detailname={String(user.admissionnumber)} />
        )}
        <DetailRow detailTitle={t('PROFILE_MOBILE_TEXT')} detailname={user.mobileno ?? ''} />
        <DetailRow detailTitle={t('PROFILE_EMAIL_TEXT')} detailname={user.email ?? ''} />
      </Card>
      <Card title={t('PROFILE_ADDRESS_TEXT')} icon={require('../../../assets/adress-icon.png')}>
        <Text style={styles.address}>{address.filter(Boolean).join('\n')}</Text>
      </Card>
    </ScrollView>
  );
}

interface CardProps {
  title?: string;
  icon?: ImageSourcePropType;
  children: React.ReactNode;
}

const Card = ({ title, icon, children }: CardProps) => (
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
