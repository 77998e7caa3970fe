import { type Request, send } from './server';

/** The answer to a question without which a screen can't be: anything but a yes is an error with the words for it. */
export async function needed(request: Request) {
  const answer = await send(request);
  if (answer.outcome === 'accepted') return answer.reply;
  throw new Error(answer.message);
}
