/*
 * Korean upload texts end in one frame after either object particle.
 */
import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  upTo: 'CREDIT_POINTS',
  patterns: [[/[을를] 업로드하는 동안 기다려 주세요\.\.\.$/, uploads]],
  quoted: {},
};
