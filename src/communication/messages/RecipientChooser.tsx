import { FlashList } from '@shopify/flash-list';
import { type ReactNode, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { askSource } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Chosen } from '@/core/useCascade';
import { type Choice, type ChoiceFilter, useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { goingOn, t } from '@/i18n';
import { RestBehind } from '@/platform/RestBehind';
import { ChipButton } from '@/ui/ChipButton';
import { ForChild } from '@/ui/ForChild';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { SubmitButton } from '@/ui/form/SubmitButton';
import { Icon } from '@/ui/Icon';
import { OneRow } from '@/ui/PagedRows';
import { Person as PersonView } from '@/ui/Person';
import { RetryNotice } from '@/ui/SceneNotice';
import { ListFooterSpinner, MessageView } from '@/ui/status';
import { theme } from '@/ui/theme';
import { NumberSearchForm, type TypedNumbers } from './NumberSearchForm';
import type { Person, RecipientKind, RecipientWay } from './recipients';

/** Who was chosen: people of a kind, with the ids of what led to them, or a group as a whole. */
export type Recipients =
  | { group: string }
  | { kind: RecipientKind; person: Person }
  | { kind: RecipientKind; people: Person[]; by: ChoiceFilter };

interface Props {
  ways: RecipientWay[];
  onChosen: (recipients: Recipients) => void;
}

/** The ways to choose who gets a message. Each has its own chain of choices, which stays while another way is looked at. */
export function RecipientChooser({ ways, onChosen }: Props) {
  const [at, setAt] = useState(0);
  const chips = ways.length > 1 && (
    <View style={styles.ways} role="radiogroup">
      {ways.map(({ title }, index) => (
        <ChipButton
          key={title}
          ButtonName={t(title!)}
          isBordered={index !== at}
          isRounded={index === at}
          onPress={() => setAt(index)}
        />
      ))}
    </View>
  );
  return ways.map((way, index) => (
    <RecipientChain key={index} way={way} head={chips} hidden={index !== at} onChosen={onChosen} />
  ));
}

/** Where there is but one kind, nobody has to choose it. */
const onlyKind = ({ listed, kinds }: RecipientWay) => {
  const [first, ...others] = Object.values(kinds);
  return listed || others.length ? undefined : first;
};

/** One chain out of those of all kinds: which kind, then the steps of that one. */
function chainOf(way: RecipientWay): ChoiceLists<string> {
  const only = onlyKind(way);
  if (only) return only.steps;
  const { listed, kinds } = way;
  const all = Object.entries(kinds);
  const stepsOf = ({ kind }: Chosen) => kinds[kind?.value]?.steps ?? {};
  const steps = Object.assign({}, ...all.map(([, { steps }]) => steps)) as ChoiceLists<string>;
  return {
    kind: {
      prompt: 'SELECT_ROLE_TEXT',
      field: 'user_type',
      label: ({ display }) => display,
      id: ({ value }) => value,
      from: listed ?? (async () => ({ rows: all.map(([value, { name }]) => ({ value, display: name })) })),
    },
    ...Object.fromEntries(
      Object.entries(steps).map(([name, step]) => [
        name,
        {
          ...step!,
          shown: (chosen: Chosen) => name in stepsOf(chosen) && (step!.shown?.(chosen) ?? true),
          // Two kinds may ask different lists for the same choice.
          from: (place, chosen) => askSource(stepsOf(chosen)[name]!.from, place, chosen),
        } satisfies ChoiceLists<string>[string],
      ]),
    ),
  };
}

interface ChainProps extends Omit<Props, 'ways'> {
  way: RecipientWay;
  head: ReactNode;
  hidden: boolean;
}

function RecipientChain({ way, head, hidden, onChosen }: ChainProps) {
  const choices = useChoices(chainOf(way), useWhose());
  const { chosen, lists, steps, loading, failed, why } = choices;
  /** The numbers typed for one kind stay while another is looked at. */
  const [typed, setTyped] = useState<{ [kind: string]: TypedNumbers }>({});
  if (hidden) return null;

  const kind = onlyKind(way) ?? way.kinds[chosen.kind?.value];
  const people = kind && steps.at(-1)!;
  /** One person is chosen by a press in a list of its own; several are ticked in a picker like the others. */
  const listed = people && !people.several ? people : undefined;
  const ticked: Person[] = (people?.several && chosen[people.name]) || [];

  /** To choose a group as a whole opens the message at once. The button is for those who come back from there. */
  const groupOf = (row?: Chosen) => (row && !way.kinds[row.value] ? (row.value as string) : undefined);
  const group = groupOf(chosen.kind);

  const choose = (name: string, row: any) => {
    choices.choose(name, row);
    const whole = name === 'kind' && groupOf(row);
    if (whole) onChosen({ group: whole });
  };
  const pickers = steps.filter((step) => step !== listed && step.name !== 'number');
  const rows: Person[] = (listed && lists[listed.name]) ?? [];
  return (
    <View style={styles.page}>
      <RestBehind>
        {/* In a browser the lists of its pickers couldn't be scrolled within a FlatList. */}
        <FlashList
          data={rows}
          keyExtractor={({ user_id }) => String(user_id)}
          keyboardShouldPersistTaps="handled"
          maintainVisibleContentPosition={{ disabled: true }}
          contentContainerStyle={styles.content}
          ListHeaderComponent={
            <>
              <View style={styles.choices}>
                <ForChild />
                {head}
                <CascadePickers choices={{ ...choices, steps: pickers, choose }} />
                {kind?.numbers && (
                  <NumberSearchForm
                    {...kind.numbers}
                    typed={typed[chosen.kind?.value]}
                    onType={(numbers) => setTyped({ ...typed, [chosen.kind?.value]: numbers })}
                    onSearch={(number) => choices.choose('number', number)}
                  />
                )}
              </View>
              {rows.length > 0 && way.title && (
                <Text
                  style={styles.band}
                  role="heading"
                >{`${goingOn(t('SELECT_STUDENT_TEXT'))}/${t('SELECT_EMPLOYEE_TEXT')}`}</Text>
              )}
            </>
          }
          ListEmptyComponent={
            listed && (
              <Nothing
                loading={loading === listed.name}
                again={failed === listed.name ? choices.retry : undefined}
                why={why}
                asked={listed.name in lists}
              />
            )
          }
          renderItem={({ item }) => (
            <OneRow
              row={item}
              draw={(person) => (
                <PersonRow step={listed!} person={person} onPress={() => onChosen({ kind: kind!, person })} />
              )}
            />
          )}
        />
      </RestBehind>
      {group && <SubmitButton ButtonText={t('NEXT_TEXT')} onPressSubmit={() => onChosen({ group })} />}
      {people?.several && (
        <SubmitButton
          ButtonText={ticked.length ? `${t('NEXT_TEXT')} (${ticked.length})` : t('NEXT_TEXT')}
          idle={!ticked.length}
          onPressSubmit={() => onChosen({ kind: kind!, people: ticked, by: choices.filter })}
        />
      )}
    </View>
  );
}

interface NothingProps {
  loading: boolean;
  /** Asks again for the list that didn't come. */
  again?: () => void;
  why?: string;
  asked: boolean;
}

/** What stands in the place of the people. */
function Nothing({ loading, again, why, asked }: NothingProps) {
  if (loading) return <ListFooterSpinner Disabled />;
  if (again) return <RetryNotice why={why} again={again} />;
  return asked && <MessageView Message={t('NO_DATA')} />;
}

interface RowProps {
  step: Choice;
  person: Person;
  onPress: () => void;
}

const PersonRow = ({ step, person, onPress }: RowProps) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    <PersonView name={step.label(person)} {...step.about?.(person)} />
    <Icon name="edit" size={20} />
  </Pressable>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1, paddingBottom: 16 },
  choices: { paddingHorizontal: 17.5, paddingVertical: 10 },
  ways: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginBottom: 6 },
  band: { padding: 12, color: 'white', backgroundColor: theme.main, fontSize: 15, fontWeight: '600' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 60,
    paddingHorizontal: 17.5,
    backgroundColor: theme.card,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
  },
  pressed: { opacity: 0.7 },
});
