/*
 * Describes a visit as the server gives it and finds the address of its photograph. Everything but
 * the id may be absent, so readers have to allow for gaps.
 */
import type { Id } from '@/core/login';
import { uploadUrl } from '@/core/settings';

/** Somebody who came to the gate. */
export interface VisitorRecord {
  id: Id;
  purpose_id?: Id;
  visitor_type_id?: Id;
  visitor_name?: string | null;
  visitor_address?: string | null;
  visitor_mobile_no?: string | null;
  visitor_reason?: string | null;
  visitor_meeting?: string | null;
  in_time?: string | null;
  out_time?: string | null;
  visitor_vehicle_no?: string | null;
  /**
   * The name under visitor_images, not a full address; photoAddress makes one of it.
   */
  profile_image?: string | null;
}

export const photoAddress = ({ profile_image }: VisitorRecord) =>
  profile_image ? uploadUrl('visitor_images', profile_image) : undefined;
