/*
 * Shows the user from the launch parameters at once and fills in the address as the server's
 * answers come. askAddress reports in steps, each step is merged into place, and the address card
 * is drawn again with one more line.
 */
import { useEffect, useState } from 'react';
import type { TileScenes } from '@/core/launchParams';
import type { RoleCode } from '@/core/login';
import { t } from '@/i18n';
import { DetailRow } from './DetailRow';
import { AddressText, ProfileCard, ProfileHead, ProfilePage } from './parts';
import { type Address, askAddress } from './places';

/**
 * The Record type demands a text for each RoleCode, so a new code doesn't compile until it is
 * named here.
 */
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
  const [place, setPlace] = useState<Partial<Address>>({});

  // biome-ignore lint/correctness/useExhaustiveDependencies: asked when the screen opens
  useEffect(() => {
    let open = true;
    // Each call brings only some fields, such as the country's name alone, so they are merged over
    // the old ones. Once the screen has closed, open is false and late answers are dropped, though
    // the requests run on.
    void askAddress(user.userid, (found) => open && setPlace((old) => ({ ...old, ...found })));
    return () => {
      open = false;
    };
  }, []);

  // The server's address replaces the launched one even when it is empty, since ?? passes ''
  // through. AddressText then leaves that line out.
  const address = [place.address ?? user.address, place.cityname, place.statename, place.countryname];
  return (
    <ProfilePage>
      <ProfileHead user={user} role={user.role && ROLES[user.role]} />
      <ProfileCard>
        <DetailRow detailTitle={t('PROFILE_INSTITUTE_NAME')} detailname={user.institutename ?? ''} />
        {user.admissionnumber !== undefined && (
          <DetailRow detailTitle={t('PROFILE_ADMISSION_NO')} detailname={String(user.admissionnumber)} />
        )}
        <DetailRow detailTitle={t('PROFILE_MOBILE_TEXT')} detailname={user.mobileno ?? ''} />
        <DetailRow detailTitle={t('PROFILE_EMAIL_TEXT')} detailname={user.email ?? ''} />
      </ProfileCard>
      <ProfileCard title={t('PROFILE_ADDRESS_TEXT')} icon={require('../../../assets/adress-icon.png')}>
        <AddressText lines={address} />
      </ProfileCard>
    </ProfilePage>
  );
}
