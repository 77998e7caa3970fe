import dayjs from 'dayjs';
import type { Id } from '@/core/login';

/** A login, as the server keeps it. */
export interface UserLogRecord {
  id: Id;
  UsersRef?: { username?: string } | null;
  login_time?: string | null;
  logout_time?: string | null;
  ip_address?: string | null;
  browser_name?: string | null;
  platform?: string | null;
  device_type?: string | null;
  login_string?: string | null;
}

/** Of these logins the latest of one account; undefined where there is none. */
export const latestOf = (rows: (UserLogRecord | undefined)[], username?: string) =>
  rows
    .filter((row): row is UserLogRecord => !!row?.login_string && row.UsersRef?.username === username)
    .reduce<UserLogRecord | undefined>(
      (last, row) => (last && !dayjs(row.login_time).isAfter(last.login_time) ? last : row),
      undefined,
    );
