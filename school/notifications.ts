/*
 * Keeps the notifications of all users in one flat list in world.items.notifications and serves
 * each user's share grouped by type. The first access creates the welcome entries, and tell
 * appends to the same list afterwards. Each user's entries therefore run from oldest to newest,
 * which the list handler relies on when it reverses them.
 */
import { ok, type Routes } from './reply';
import type { World } from './world';

interface Notification {
  id: number;
  user_id: number;
  type: string;
  notification_title: string;
  notification_description: string | null;
  created_at: string;
  read_status: number;
  /** The posted item that it tells of. */
  item?: { kind: string; id: number };
}

/**
 * The position sets age and state: the first entry is three days old and already read, the others
 * are two days and one day old and unread.
 */
const WELCOME = [
  ['Circular', 'Winter term', '<p>The winter term ends on Friday - lessons stop at noon.</p>'],
  ['Circular', 'Lost and found', '<p>Three scarves and a trumpet wait at the front desk.</p>'],
  ['School_Event', 'Open day', null],
] as const;

/** What everyone finds on the first day. */
const welcome = ({ users, newId }: World): Notification[] =>
  users.flatMap(({ id }) =>
    WELCOME.map(([type, title, text], n) => ({
      id: newId(),
      user_id: id,
      type,
      notification_title: title,
      notification_description: text,
      created_at: new Date(Date.now() - (3 - n) * 86_400_000).toISOString(),
      read_status: n ? 0 : 1,
    })),
  );

/** What people have been told so far. */
export const notificationsIn = (world: World): Notification[] => (world.items.notifications ??= welcome(world));

/** Tells people of something posted. */
export function tell(world: World, people: { user_id: number }[], kind: string, id: number, title: string, text = '') {
  // With no people nothing is added. An empty text is stored as null, like the welcome entry
  // without a description.
  for (const { user_id } of people)
    notificationsIn(world).push({
      id: world.newId(),
      user_id,
      type: kind,
      notification_title: title,
      notification_description: text || null,
      created_at: new Date().toISOString(),
      read_status: 0,
      item: { kind, id },
    });
}

export const notifications: Routes = {
  /** Grouped by type; somebody without notifications gets one group without fields. */
  'api/notifications/list': ({ fields, world }) => {
    const own = notificationsIn(world).filter((one) => String(one.user_id) === fields.userId);
    const types = [...new Set(own.map((one) => one.type))];
    const groups = types.map((type) => {
      // The filter gives a fresh array, so reversing it leaves the stored order alone. A
      // newcomer's Circular group shows 'Lost and found' before 'Winter term' and counts one
      // unread.
      const obj = own.filter((one) => one.type === type).reverse();
      return { type, count: obj.filter((one) => !one.read_status).length, obj };
    });
    return ok(groups.length ? groups : [{}]);
  },
  'api/notifications/view': ({ fields, world }) => {
    // An id that matches nothing changes nothing and is still answered with ok.
    for (const one of notificationsIn(world)) if (String(one.id) === fields.id) one.read_status = 1;
    return ok();
  },
};
