import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Choices } from '@/core/useChoices';
import { t } from '@/i18n';
import { theme } from '../theme';
import { ButtonItem, FormDropdown } from './Dropdown';
import { TickField } from './TickField';

interface Props {
  choices: Choices;
  /** Marks every picker with the red star. */
  MandatorySign?: boolean;
  /** The choices only narrow a list: none has to be made. */
  optional?: boolean;
  /** The next picker to fill is outlined red; unless told otherwise, where nothing else says that it must be. */
  leading?: boolean;
  /** A choice can be changed, but not taken back. */
  lasting?: boolean;
  /** The place of each picker, where they don't simply stand one under the other. */
  cell?: StyleProp<ViewStyle>;
  /** What a press on a picker without rows does. */
  onEmpty?: () => void;
}

/** A chain of choices as pickers, one for each step; a step that takes several rows opens a list to tick them in. */
export const CascadePickers = ({
  choices,
  MandatorySign,
  optional,
  leading = !MandatorySign && !optional,
  lasting,
  cell,
  onEmpty,
}: Props) =>
  choices.steps.map((step) => {
    const shared = {
      options: choices.lists[step.name],
      defaultValue: t(step.prompt),
      value: choices.chosen[step.name],
      label: step.label,
      about: step.about,
      MandatorySign,
      onEmpty,
      loading: step.name === choices.loading,
      onRetry: step.name === choices.failed ? choices.retry : undefined,
      borderColor: leading && step === choices.missing ? theme.danger : undefined,
    };
    return (
      <View key={step.name} style={cell}>
        {step.several ? (
          <TickField
            {...shared}
            needed={step.needed}
            summary={step.summary}
            onSelect={(rows) => choices.choose(step.name, rows)}
          />
        ) : (
          <FormDropdown
            {...shared}
            renderButtonText={step.short && ((row) => <ButtonItem buttonItemName={step.short!(row)} />)}
            onSelect={(_, row) => choices.choose(step.name, row)}
            onClear={(MandatorySign && !leading) || lasting ? undefined : () => choices.drop(step.name)}
          />
        )}
      </View>
    );
  });
