import { type ReactNode, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Choices } from '@/core/useChoices';
import { useToday } from '@/core/useToday';
import { type TextKey, t } from '@/i18n';
import { CascadePickers } from './form/CascadePickers';
import { DatePickerControl } from './form/DatePickerControl';
import { FormPage } from './form/FormPage';
import { RetryNotice } from './SceneNotice';
import { theme } from './theme';

interface Props {
  choices: Choices;
  /** What else there is to choose, after the pickers; each in a `Cell`. */
  children?: ReactNode;
  asking: boolean;
  /** Something is still to be chosen. */
  idle?: boolean;
  onSubmit: () => void;
  button?: TextKey;
  /** The chart, or what stands in its place. */
  report?: ReactNode;
  /** Why there is none, where no alert has said so. */
  why?: string;
}

/** What a report is of, two choices side by side, and the report under them. */
export const ReportPage = ({
  choices,
  children,
  asking,
  idle,
  onSubmit,
  button = 'SUBMIT_BUTTON',
  report,
  why,
}: Props) => (
  <FormPage ButtonText={t(button)} onPressSubmit={onSubmit} busy={asking} idle={idle}>
    <View style={styles.choices}>
      <CascadePickers choices={choices} cell={styles.cell} />
      {children}
    </View>
    {why ? <RetryNotice why={why} again={onSubmit} /> : report}
  </FormPage>
);

export const Cell = ({ children }: { children: ReactNode }) => <View style={styles.cell}>{children}</View>;

interface Range {
  fromdate: string;
  todate: string;
}

/** The days of a report: today, until others are chosen. */
export function useRange() {
  const today = useToday();
  const [chosen, setChosen] = useState<Partial<Range>>({});
  const range: Range = { fromdate: today, todate: today, ...chosen };
  return [range, (change: Partial<Range>) => setChosen({ ...chosen, ...change })] as const;
}

interface RangeProps {
  range: Range;
  /** Tells the end that was changed. */
  onChange: (change: Partial<Range>) => void;
  /** The latest day that can be chosen. */
  max?: string;
}

/** The first and the last day of a report, in any order. */
export function RangePickers({ range, onChange, max }: RangeProps) {
  const days = [
    ['fromdate', t('FROM_DATE_TEXT')],
    ['todate', t('TO_DATE_TEXT')],
  ] as const;
  return (
    <View style={styles.range}>
      {days.map(([end, label]) => (
        <Cell key={end}>
          <Text style={styles.label}>{`${label} :`}</Text>
          <DatePickerControl
            date={range[end]}
            placeholder={label}
            labelled
            min="1999-01-01"
            max={max}
            onDateChange={(date) => onChange({ [end]: date })}
          />
        </Cell>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  range: { width: '100%', flexDirection: 'row', flexWrap: 'wrap', columnGap: 10 },
  cell: { flexGrow: 1, flexBasis: 130 },
  label: { color: theme.main, fontSize: 13, fontWeight: '600' },
});
