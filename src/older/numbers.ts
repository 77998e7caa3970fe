import { nextNumber } from '@/core/saving';
import { type Fields, taken } from '@/core/server';

/**
 * The number after the last one of a series. That there is none yet is an answer here, whatever `success` says to it. Why it
 * can't be had is told only while `isWanted` says that somebody waits for it.
 */
export const numberAfterLast = (path: string, form: Fields, field: string, isWanted?: () => boolean) =>
  nextNumber({ path, form, accepts: (reply) => reply.data === null || taken(reply) }, field, { isWanted });
