import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { type PickList, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import type { LeaveCategoryRecord } from './leaves';

declare module '@/core/pickList' {
  interface Place {
    leave_category_id?: Id;
  }
}

/** The choice among the kinds of leave that an employee may take. */
export const leaveCategory = (from: PickList) =>
  ({
    from: {
      accepts: withRows,
      tell: tells.nothing,
      ...from,
      // One that the school has given up may still be assigned to an employee.
      rows: (assigned: (Partial<LeaveCategoryRecord> | null)[]) => assigned.filter((one) => one?.LeaveCategoryRef),
    },
    prompt: 'LeavePicker',
    field: 'leave_category_id',
    label: ({ LeaveCategoryRef }: LeaveCategoryRecord) => LeaveCategoryRef.leave_category_name,
    id: ({ LeaveCategoryRef }: LeaveCategoryRecord) => LeaveCategoryRef.id,
  }) satisfies ChoiceLists<'category'>['category'];
