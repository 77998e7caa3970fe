import type { PickedFile } from './pickers';

export interface Mail {
  to: string;
  subject: string;
  text: string;
  files: PickedFile[];
}

/** Opens a mail in whatever program the device uses for them. It carries nothing but text. */
export const mailLink = ({ to, subject, text }: Mail) =>
  `mailto:${to}?subject=${encodeURIComponent(subject)}&body=${encodeURIComponent(text)}`;
