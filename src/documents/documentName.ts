import { fileName } from '@/core/files';

/** The name under which a document is saved: its kind, and what tells it from others of that kind. */
export const documentName = (...parts: unknown[]) =>
  // As a code, so that a "/" within a receipt's number isn't taken for a folder's end.
  fileName(encodeURIComponent(parts.filter(Boolean).join('_').replace(/\s+/g, '_')));
