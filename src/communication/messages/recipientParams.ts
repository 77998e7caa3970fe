import type { Id } from '@/core/login';
import type { Recipients } from './RecipientChooser';

/** To whom a message goes: `toUsertypeGroup` or `ToID` says who gets it. */
export interface RecipientParams {
  instituteID?: Id;
  FromID?: Id;
  ToID?: Id | Id[];
  EmailId?: string;
  firstname?: string;
  lastname?: string;
  RoleValue?: string;
  toUsertypeGroup?: string;
  toUsertypeGroupnames?: string;
}

/** What the message form is handed. */
export interface ComposeRecipientParams extends RecipientParams {
  message_type: string;
  ScheduledDate: string;
  academic_year_id?: Id;
  loginType: string;
  NotificatinTemplate: string;
  types?: string;
  studentID?: Id;
  TeacherID?: Id;
  class_ids?: string;
  section_ids?: string;
}

/** Those who were chosen, as the message form is told of them. */
export function recipientParams(chosen: Recipients): Partial<ComposeRecipientParams> {
  if ('group' in chosen) return { toUsertypeGroup: chosen.group };
  const { named, along = {}, ...sends } = chosen.kind.sends;
  if ('person' in chosen) {
    const { user_id, email, firstname, lastname } = chosen.person;
    return { ToID: user_id, EmailId: email, firstname, lastname, ...sends, ...(named && { [named]: user_id }) };
  }
  const { people, by } = chosen;
  return {
    ToID: people.map(({ user_id }) => user_id),
    toUsertypeGroupnames: people.map(({ firstname, lastname }) => firstname || lastname).join(','),
    ...sends,
    ...Object.fromEntries(Object.entries(along).map(([name, field]) => [name, String(by[field])])),
  };
}
