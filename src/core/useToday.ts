import dayjs from 'dayjs';
import { useSyncExternalStore } from 'react';
import { watchMinutes } from '@/platform/clock';
import { today } from './dates';

/**
 * Today, "YYYY-MM-DD". It moves on with the day: phones keep a screen open over night, and what is read from the clock
 * while drawing isn't read again.
 */
export const useToday = () => useSyncExternalStore(watchMinutes, today);

const timeOfDay = () => dayjs().format('HH:mm');

/** The time of day, "HH:mm", which moves on likewise. */
export const useTimeOfDay = () => useSyncExternalStore(watchMinutes, timeOfDay);
