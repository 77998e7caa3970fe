/*
 * Vietnamese rules: upload texts share one frame around what is uploaded.
 */
import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  upTo: 'CREDIT_POINTS',
  patterns: [[/^Vui lòng chờ trong khi tải .+ lên\.\.\.$/, uploads]],
  quoted: {},
};
