import dayjs from 'dayjs';

/** Days as the server takes them. */
export const DAY = 'YYYY-MM-DD';

export const today = () => dayjs().format(DAY);
