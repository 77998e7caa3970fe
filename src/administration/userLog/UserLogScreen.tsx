/*
 * Lists the logins of the signed-in user page by page, each as a card, and keeps the login string
 * of that user's latest login on the device. The screen takes institute and role from the stored
 * login and provides them to what it wraps. There the request starts before the permission gate
 * decides whether the list is drawn. One loader both returns the page and updates the remembered
 * login.
 */
import { useRef } from 'react';
import { useSelector } from 'react-redux';
import { academicYearOf } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import type { State } from '@/core/store';
import { type PagedList, usePagedList } from '@/core/usePagedList';
import { useModulePermissions } from '@/core/usePermissions';
import { WhoseScene } from '@/core/whose';
import { dateText } from '@/i18n/dateText';
import { deviceKeys } from '@/platform/deviceKeys';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { latestOf, type UserLogRecord } from './logins';

const TIME = 'DD-MM-YYYY HH:mm';

/**
 * The store must already hold a login here: with loginData null, reading data throws.
 */
const useUser = () => useSelector(({ login_reducer }: State) => login_reducer.loginData!.data);

/** The tile hands on nothing but a title: whose logins they are, the login itself says. */
export function UserLogScreen() {
  const user = useUser();
  return (
    <WhoseScene value={{ institute_id: user.InstitutionDetailsRef?.id, user_roles_id: user.user_roles_id }}>
      <Guarded />
    </WhoseScene>
  );
}

/** The log is asked for in any case: whoever may not read it, too, signs out of the login that it names. */
function Guarded() {
  const permission = useModulePermissions('SCHOOL_ADMIN_LOGED_USER_DETAIL');
  const list = useLogins();
  return (
    <Gate permission={permission.of('SCHOOL_ADMIN_LOGED_USER_DETAIL_Show')} render={() => <Logins list={list} />} />
  );
}

function useLogins() {
  const user = useUser();
  const own = useRef<UserLogRecord>(undefined);
  return usePagedList(async (pages) => {
    const page = await askPage<UserLogRecord>({
      path: 'api/loged_user_detail/fetchlogeduserdata',
      json: {
        login_id: user.id,
        pagination: pagination(pages),
        panel_name: 'schooladmin',
        query: {
          institute_id: user.InstitutionDetailsRef?.id,
          academic_year: academicYearOf(user),
          users_id: user.id,
        },
        search: '',
        user_role: user.userRoles?.roles,
      },
    });
    // Signing out names the login that ends.
    const last = latestOf([own.current, ...(page.rows ?? [])], user.username);
    // Rows loaded again are new objects, but own.current comes first in latestOf and a login of
    // equal time doesn't displace it, so reloading the same login causes no second write. The
    // write isn't awaited, so the page doesn't wait for it.
    if (last && last !== own.current) void deviceKeys.write('Login_String', JSON.stringify(last.login_string));
    // Kept across pages: when a later page holds just older logins, the newer one found before
    // still wins the comparison.
    own.current = last;
    return page;
  }, undefined);
}

const Logins = ({ list }: { list: PagedList<UserLogRecord> }) => (
  <PagedRows
    list={list}
    renderItem={(row) => (
      <FactCard
        lines={[
          ['USER_NAME', row.UsersRef?.username],
          ['Login_TIME', dateText(row.login_time, TIME)],
          ['Logout_TIME', dateText(row.logout_time, TIME)],
          ['IP_ADDRESS', row.ip_address],
          ['BROWSER_NAME', row.browser_name],
          ['PLATFORM', row.platform],
          ['DEVICE_TYPE', row.device_type],
        ]}
      />
    )}
  />
);
