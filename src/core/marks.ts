/** Fills a template's marks in one pass, the longest first, so that what people typed stays as they typed it. */
export function fillMarks(template: string, values: Record<string, string | undefined>) {
  const marks = Object.keys(values).sort((one, other) => other.length - one.length);
  return template.replace(new RegExp(marks.join('|'), 'g'), (mark) => values[mark] ?? '');
}
