/** A notification's text on its card: without its first paragraph's marks, and with the dash of "Homework- Reading" as an arrow. */
export const cardText = (description: string | null) =>
  (description ?? '')
    .replace('<p>', '')
    .replace('</p>', '')
    .replace(/-(?=\s)/, '\n \u27A2');

/** A text without any marks. */
export const plainText = (description: string | null | undefined) => (description ?? '').replace(/<\/?[^>]*(>|$)/g, '');

export const kindText = (type: string) => type.toUpperCase().replace('_', ' ');

/** A kind of notification as its row names it, with how many there are. */
export const groupText = (type: string, count: number | string) => `${kindText(type)}  (${count}) `;
