/*
 * Builds the pass as HTML from one record: a letterhead that carries the visitor's id, then the
 * photograph and the facts. Both layouts use the same pieces. Lying, they share a row that wraps
 * where it is too narrow; upright, the facts follow the photograph.
 */
import { html } from '@/core/html';
import type { InstituteRecord } from '@/core/login';
import { paper } from '@/ui/paper/paper';
import { letterhead, lines } from '@/ui/paper/parts';
import { timeText } from './times';
import { photoAddress, type VisitorRecord } from './visitors';

/** What a visitor carries through the school. Lying, the photograph stands beside the words where both have room. */
export function visitorPass(visitor: VisitorRecord, school: InstituteRecord | undefined, lying: boolean) {
  const address = photoAddress(visitor);
  // Without a photograph this stays undefined, and both layouts hand it on to the template like
  // that.
  const photo = address && html`<img src="${address}" alt="" style="width: 200px; height: 200px; object-fit: cover">`;
  const facts = lines('facts', [
    ['Name', visitor.visitor_name],
    ['Meets', visitor.visitor_meeting],
    ['Reason', visitor.visitor_reason],
    ['Mobile number', visitor.visitor_mobile_no],
    ['Vehicle', visitor.visitor_vehicle_no],
    ['In', timeText(visitor.in_time)],
    ['Out', timeText(visitor.out_time)],
  ]);
  return paper(
    'Visitor pass',
    html`${letterhead({ name: school?.name, logo: school?.logo, title: 'Visitor pass', detail: visitor.id })}
      ${
        lying
          ? html`<div style="display: flex; flex-wrap: wrap; gap: 28px 32px">${photo}<div style="flex: 1 1 260px">${facts}</div></div>`
          : [photo, facts]
      }`,
  );
}
