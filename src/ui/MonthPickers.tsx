import { useToday } from '@/core/useToday';
import { t } from '@/i18n';
import { MONTHS } from '@/i18n/dateText';
import { FormDropdown } from './form/Dropdown';
import { Cell } from './ReportPage';

/** A month of a salary, as the server names it; "" while it isn't chosen. */
export interface SalaryMonth {
  month: string;
  year: string;
}

interface Props extends SalaryMonth {
  /** The last five, this one and the next unless given. */
  years?: string[];
  onChange: (month: SalaryMonth) => void;
}

/** A month and a year, side by side. */
export function MonthPickers({ month, year, onChange, ...props }: Props) {
  const thisYear = Number(useToday().slice(0, 4));
  const years = props.years ?? Array.from({ length: 7 }, (_, at) => String(thisYear - 5 + at));
  return (
    <>
      <Cell>
        <FormDropdown
          options={[...MONTHS]}
          defaultValue={t('PICKER_SELECT_Month')}
          value={MONTHS.find((name) => name === month)}
          label={(name) => t(name)}
          onSelect={(_, name) => onChange({ month: name, year })}
          onClear={() => onChange({ month: '', year })}
        />
      </Cell>
      <Cell>
        <FormDropdown
          options={years}
          defaultValue={t('PICKER_SELECT_YEAR')}
          value={years.find((one) => one === year)}
          onSelect={(_, one) => onChange({ month, year: one })}
          onClear={() => onChange({ month, year: '' })}
        />
      </Cell>
    </>
  );
}
