import type { User, World } from './world';

/** One request as the school understood it. */
export interface Ask {
  method: string;
  path: string;
  headers: Record<string, string>;
  /** The body's fields in the order in which they came, each under its name. */
  fields: Record<string, any>;
  files: Upload[];
  /** What follows the route's own path, as an id does. */
  tail: string;
  /** Who asks, told by the access-token pair. */
  user: User;
  world: World;
  /** The address under which the client reaches the school. */
  origin: string;
}

export interface Upload {
  field: string;
  name: string;
  type: string;
  bytes: Buffer;
}

/** Answers a request with a reply; a route whose key ends in "/" takes ids behind it. */
export type Route = (ask: Ask) => object;
export type Routes = Record<string, Route>;

export const ok = (data?: unknown, more: object = {}) => ({ success: 1, message: 'Success', data, ...more });
/** A web page in place of a record, where a browser asks itself. */
export const webPage = ({ text }: { text: string }) => ({ webPage: text });
export const refuse = (message: string) => ({ success: 0, message });

/** Ten rows of a list, and how many pages there are. The page stands in the body's `pagination` or beside its fields. */
export function page<Row>(
  rows: Row[],
  { pagination = {}, pages = pagination.pages }: Ask['fields'],
  more: object = {},
) {
  const at = Number(pages ?? 1);
  return ok(rows.slice((at - 1) * 10, at * 10), {
    pagination: { page: at, pageCount: Math.ceil(rows.length / 10) },
    ...more,
  });
}
