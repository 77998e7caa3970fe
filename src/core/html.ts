/** A piece of a page that stands as it is written. Only `html` and fixed texts of the client become one. */
export class Markup {
  constructor(readonly text: string) {}
}

const SIGNS: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' };

function written(value: unknown): string {
  if (value instanceof Markup) return value.text;
  if (Array.isArray(value)) return value.map(written).join('');
  return value === false ? '' : String(value ?? '').replace(/[&<>"']/g, (sign) => SIGNS[sign]!);
}

/**
 * Writes a piece of a page: html`<p title="${title}">${name}</p>`. Whatever is filled in shows as it was typed and can't
 * change the page; pieces made by `html`, and lists of them, stay pieces. Attributes need their quotation marks.
 */
export const html = (parts: TemplateStringsArray, ...values: unknown[]) =>
  new Markup(String.raw({ raw: parts }, ...values.map(written)));
