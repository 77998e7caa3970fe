import { t as shared } from '@/i18n';
import type { olderEn } from '@/i18n/older/en';

export type OlderTextKey = keyof typeof olderEn;

/** The shared lookup, which knows this client's own keys as well. */
export const t = shared as (key: OlderTextKey) => string;
