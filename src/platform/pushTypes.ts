/** A message of the school's server, as the device's messaging service hands it over. */
export interface PushMessage {
  id: string;
  body?: string;
  data: { body?: string; _badge?: number | string; [key: string]: unknown };
}

/** A notification that the client shows. */
export interface ShownMessage {
  id: string;
  title: string;
  body: string;
  color?: string;
  badge?: number;
}
