import { type LanguageRules, uploads } from './rules';

export const rules: LanguageRules = {
  rows: 744,
  patterns: [[/^Vui lòng chờ trong khi tải .+ lên\.\.\.$/, uploads]],
  quoted: {},
};
