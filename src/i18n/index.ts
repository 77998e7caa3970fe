export type TextKey = string;
export const t = (key: TextKey): string => key;
