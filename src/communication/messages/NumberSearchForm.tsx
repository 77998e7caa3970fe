import { type TextKey, t } from '@/i18n';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { MainButton } from '@/ui/MainButton';
import { showToast } from '@/ui/Notices';
import type { NumberSearch, TypedNumber } from './recipients';

/** What stands in each field. */
export type TypedNumbers = { [field in NumberSearch['field']]?: string };

interface Props {
  searches: NumberSearch[];
  typed: TypedNumbers | undefined;
  onType: (typed: TypedNumbers) => void;
  /** What is said where no number is typed. */
  missing: TextKey;
  onSearch: (number: TypedNumber) => void;
}

/** One field for each number by which somebody can be found. The first that is filled counts. */
export function NumberSearchForm({ searches, missing, typed = {}, onType, onSearch }: Props) {
  const search = () => {
    const filled = searches.find(({ field }) => typed[field]?.trim());
    if (filled) onSearch({ ...filled, typed: typed[filled.field]!.trim() });
    else showToast({ text: t(missing), kind: 'danger', button: t('OK_TEXT') });
  };
  return (
    <>
      {searches.map(({ field, prompt }) => (
        <FormTextInput
          key={field}
          value={typed[field] ?? ''}
          onChangeText={(text) => onType({ ...typed, [field]: text })}
          placeHolder={t(prompt)}
          keybaordType={field === 'mobileNo' ? 'phone-pad' : undefined}
        />
      ))}
      <MainButton text={t('SEARCH_BUTTON_TEXT')} onPress={search} />
    </>
  );
}
