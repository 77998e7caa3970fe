import type { PushMessage } from './pushTypes';

/** A notification as the library hands it over while the client is open. */
interface Received {
  identifier: string;
  content: { body: string | null; data?: Record<string, unknown> | null };
  trigger: unknown;
}

/** What the server sent beside the text: iOS keeps it in the message's own payload, Android in the content. */
export const receivedMessage = ({ identifier, content, trigger }: Received): PushMessage => ({
  id: identifier,
  body: content.body ?? undefined,
  data: (trigger as { payload?: PushMessage['data'] }).payload ?? content.data ?? {},
});

/** A silent message: `dataString` repeats its `body`, which is plain text. */
export const silentMessage = ({ dataString, ...data }: Record<string, unknown>): PushMessage => ({
  id: String(Date.now()),
  data,
});
