import type { Reply } from '@/core/server';

/** This client's answers count by their rows, whatever else they say; one without any list is a refusal. */
export const hasRows = ({ data }: Reply) => Array.isArray(data);
