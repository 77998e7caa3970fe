import { ok, type Routes } from './reply';

export const notifications: Routes = {
  /** Grouped by type; somebody without notifications gets one group without fields. */
  'api/notifications/list': ({ fields, world }) => {
    const own = world.notifications.filter((one) => String(one.user_id) === fields.userId);
    const types = [...new Set(own.map((one) => one.type))];
    const groups = types.map((type) => {
      const obj = own.filter((one) => one.type === type).reverse();
      return { type, count: obj.filter((one) => !one.read_status).length, obj };
    });
    return ok(groups.length ? groups : [{}]);
  },
  'api/notifications/view': ({ fields, world }) => {
    for (const one of world.notifications) if (String(one.id) === fields.id) one.read_status = 1;
    return ok();
  },
};
