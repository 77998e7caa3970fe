import { html } from '@/core/html';

interface Letterhead {
  /** The school's. */
  name?: string;
  /** The address of its picture; without one there is none. */
  logo?: string;
  title: string;
  /** What tells this document from others of its kind. */
  detail?: unknown;
}

/** The server's picture for schools that have none. */
const STAND_IN = '/not_found_images/';

/** Whose document it is, and which. */
export const letterhead = ({ name, logo, title, detail }: Letterhead) => html`<header>
  ${logo && !logo.includes(STAND_IN) && html`<img src="${logo}" alt="">`}
  <p class="school">${name}</p>
  <div class="title"><h1>${title}</h1><p>${detail}</p></div>
</header>`;

export type Line = [label: unknown, value: unknown];

const known = (value: unknown) => String(value ?? '').trim() || '-';

/** Labels with their values; "-" stands for what isn't known. */
export const lines = (kind: 'facts' | 'amounts', list: Line[]) => html`<dl class="${kind}">
  ${list.map(([label, value]) => html`<div><dt>${known(label)}</dt><dd>${known(value)}</dd></div>`)}
</dl>`;

/** What a list, or the whole document, comes to. */
export const result = (kind: 'total' | 'sum', [label, amount]: Line) =>
  html`<p class="${kind}"><span>${label}</span><b>${amount}</b></p>`;

/** A list of amounts under a heading, with what they come to. */
export const account = (heading: string, list: Line[], total: Line) => html`<section class="account">
  <h2>${heading}</h2>
  ${lines('amounts', list)}
  ${result('total', total)}
</section>`;

/** Places to sign at, each with who does. */
export const signatures = (...people: string[]) => html`<div class="columns signatures">
  ${people.map((one) => html`<p>${one}</p>`)}
</div>`;
