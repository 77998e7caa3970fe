import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { DateInputProps } from './DateInput';

/** Where the form sets no bounds. Until its last digit is typed, a year lies below them: "25" is none. */
const BOUNDS = {
  date: ['1900-01-01', '9999-12-31'],
  datetime: ['1900-01-01T00:00', '9999-12-31T23:59'],
  time: [],
} as const;

/**
 * The browser's own date field lies unseen over the look that the client gives it. It keeps a half-typed date to itself,
 * so the value is handed to it and not bound.
 */
export function DateInput({ mode, date, min, max, label, onDateChange, children }: DateInputProps) {
  const [first, last] = BOUNDS[mode];
  const input = useRef<HTMLInputElement>(null);
  // As on a phone, what has a value from the start always has one. The browser would offer to clear it.
  const [required] = useState(date !== '');
  const show = () => {
    if (input.current) input.current.value = date;
  };
  useEffect(show, [date]);
  /**
   * As on a phone, a time out of bounds becomes the nearest within: once the field is left, since it may be half-typed.
   * One that stood there before stays.
   */
  const settle = ({ value, validity }: HTMLInputElement) => {
    const nearest = (validity.rangeUnderflow && min) || (validity.rangeOverflow && max);
    show();
    if (nearest && value !== date && mode === 'datetime' && value >= BOUNDS.datetime[0]) onDateChange(nearest);
  };
  return (
    <View>
      {children}
      <input
        ref={input}
        type={mode === 'datetime' ? 'datetime-local' : mode}
        aria-label={label}
        required={required}
        min={min ?? first}
        max={max ?? last}
        onClick={() => input.current?.showPicker()}
        onChange={({ target }) => {
          if (target.validity.valid) onDateChange(target.value);
        }}
        onBlur={({ target }) => settle(target)}
        style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', opacity: 0, cursor: 'pointer' }}
      />
    </View>
  );
}
