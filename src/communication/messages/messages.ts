import type { Id } from '@/core/login';
import { uploadUrl } from '@/core/settings';

/** A message as one of its two lists has it. */
interface Letter {
  from_id?: Id;
  to_id?: Id;
  institute_id?: Id;
  subject?: string | null;
  /** "null" stands for none. */
  message?: string | null;
  date?: string | null;
  attachement_file?: string | null;
}

export interface MailboxItemRecord {
  /** The other party. */
  userData?: { firstname?: string; lastname?: string; profile_image?: string } | null;
  /** The message, where it was received. */
  mailbox?: Letter | null;
  /** The message, where it was sent. */
  sentMail?: Letter | null;
  date?: string | null;
}

/** The addresses of a message's files, whose names stand together behind the last "/". */
export const filesOf = (attachement_file?: string | null) =>
  (attachement_file ?? '')
    .replace(/^.*\//, '')
    .split(',')
    .filter(Boolean)
    .map((name) => uploadUrl('mailbox_attachment', name));
