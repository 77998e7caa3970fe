import type { ReactNode } from 'react';
import { Text } from 'react-native';
import { theme } from '../theme';
import { useScreen } from '../useScreen';
import { Dropdown, RowItem } from './Dropdown';

interface Props<Row> {
  PickerData: Row[];
  defaultValues: string;
  value?: Row | null;
  renderRowfunc: (row: Row, index: number, highlighted: boolean) => ReactNode;
  renderButtonfunc: (row: Row) => ReactNode;
  onSelect: (index: number, row: Row) => void;
  /** The height of the open list, in rows. */
  PickerHeight: number;
  pickerBorderColor?: string;
  dropdownBorderColor?: string;
}

/** The picker whose screen chooses its borders and how much of its list shows. No screen draws it at present. */
export const PickerDropdown = <Row,>(props: Props<Row>) => (
  <Dropdown
    options={props.PickerData}
    defaultValue={props.defaultValues}
    value={props.value}
    renderRow={props.renderRowfunc}
    renderButtonText={props.renderButtonfunc}
    onSelect={props.onSelect}
    rowHeight={40}
    rowsShown={props.PickerHeight}
    borderColor={props.pickerBorderColor}
    listBorderColor={props.dropdownBorderColor}
  />
);

export const RenderRow = ({ optionname }: { optionname: string }) => <RowItem rowItemName={optionname} />;

export function RenderButton({ buttonText }: { buttonText: string }) {
  const { scale } = useScreen();
  return <Text style={{ color: theme.main, fontSize: scale(11), fontWeight: '700' }}>{buttonText}</Text>;
}
