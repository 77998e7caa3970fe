import { save } from '@/core/saving';
import { type Reply, type Request, taken } from '@/core/server';

/** An answer without any content is none: nobody would know whether the message went out. */
const saysSo = (reply: Reply) => Object.values(reply).some((value) => value !== undefined) && taken(reply);

/** Sends a message. */
export const sendMail = ({ accepts = saysSo, ...request }: Request) =>
  save({ ...request, accepts }, { text: 'Failed to Send Message' });
