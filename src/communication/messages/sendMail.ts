import { save } from '@/core/saving';
import { type Fields, unlessRefused } from '@/core/server';

/** Sends a message. An answer without any content is none: nobody would know whether it went out. */
export const sendMail = (path: string, parts: Fields) =>
  save(
    {
      path,
      parts,
      accepts: (reply) => Object.values(reply).some((value) => value !== undefined) && unlessRefused(reply),
    },
    { text: 'Failed to Send Message' },
  );
