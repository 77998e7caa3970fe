/*
 * Draws a text field for each way to search by number, and a button that hands one number to
 * onSearch. The typed texts belong to the parent: a change goes out through onType and comes back
 * as typed. That way they can outlast this form.
 */
import { t } from '@/i18n';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { MainButton } from '@/ui/MainButton';
import { showToast } from '@/ui/Notices';
import type { NumberSearch, RecipientKind, TypedNumber } from './recipients';

/** What stands in each field. */
export type TypedNumbers = { [field in NumberSearch['field']]?: string };

type Props = NonNullable<RecipientKind['numbers']> & {
  typed: TypedNumbers | undefined;
  onType: (typed: TypedNumbers) => void;
  onSearch: (number: TypedNumber) => void;
};

const warn = (text: string) => showToast({ text, kind: 'danger', at: 'top', button: t('OK_TEXT') });

/** One field for each number by which somebody can be found. The first that is filled counts. */
export function NumberSearchForm({ searches, missing, say = warn, typed = {}, onType, onSearch }: Props) {
  const search = () => {
    // The order of searches decides, and blanks count as empty: with two spaces in the first field
    // and " 12 " in the second, the second is searched for as "12".
    const filled = searches.find(({ field }) => typed[field]?.trim());
    if (filled) onSearch({ ...filled, typed: typed[filled.field]!.trim() });
    else say(t(missing));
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
