import type { Id } from '@/core/login';
import { recordsIn } from '@/core/records';

/** One notification as the server keeps it. */
export interface NotificationRecord {
  id: Id;
  notification_title: string;
  notification_description: string | null;
  created_at: string;
  /** 0 until the user has read it. */
  read_status: number;
}

/** The notifications of one kind. */
export interface NotificationGroupRecord {
  type: string;
  count: number | string;
  obj: NotificationRecord[];
}

/** The groups of a reply. A user without notifications has one that is empty. */
export const groupsIn = (data: unknown): NotificationGroupRecord[] =>
  recordsIn(data)
    .filter(({ type }) => type != null)
    .map((group) => {
      const obj = recordsIn(group.obj);
      return { ...group, obj, count: group.count ?? obj.length };
    });
