import { askSource, pickLists, type Source } from './choiceRequests';
import { type ChoiceLists, type Described, type Reading, type UsualChoice, usualChoices } from './choices';
import type { Id } from './login';
import type { Place } from './pickList';
import { isOne } from './records';
import { knowsSemesters } from './semesters';
import { type Chosen, type Step, useCascade } from './useCascade';

/** Only a class that is taught in semesters has any to choose from. */
const hasSemesters = (chosen: Chosen) => isOne(chosen.class?.semester_enable);

/** A choice as a screen shows it. */
export type Choice = Step & Reading & Pick<Described, 'several' | 'needed' | 'summary' | 'about' | 'short'>;

/** The steps of a screen's chain; a class brings its semesters along. */
function stepsOf(lists: ChoiceLists<string>, place: Place): Choice[] {
  const entries = Object.entries(lists).flatMap(([name, list]): [string, Source | (Described & Partial<Reading>)][] =>
    !list
      ? []
      : name === 'class' && knowsSemesters() && !('semester' in lists)
        ? [
            [name, list],
            ['semester', pickLists.semesters],
          ]
        : [[name, list]],
  );
  const choices: Choice[] = entries.map(([name, list]) => {
    const described: Described & Partial<Reading> = 'from' in list ? list : { from: list };
    const { from, inSemester = pickLists.semesterSections, ...more } = described;
    const reading = { id: (row: { id: Id }) => row.id, ...usualChoices[name as UsualChoice], ...more };
    return {
      ...(name === 'semester' && { shown: hasSemesters }),
      ...reading,
      // A row that lacks its name, as that of a subject which is gone, reads as in a list.
      label: (row) => String(reading.label(row) ?? '').trim() || '-',
      name,
      load: (chosen) => {
        const source = name === 'section' && chosen.semester ? inSemester : from;
        return askSource(source, placeOf(choices, chosen, place), chosen);
      },
    };
  });
  return choices;
}

/** The ids of what is chosen, beside those of the screen. */
const placeOf = (choices: Choice[], chosen: Chosen, place: Place): Place => ({
  ...place,
  ...Object.fromEntries(
    choices
      .filter(({ name }) => chosen[name] !== undefined)
      .map(({ name, field, id, several }) => [field, several ? chosen[name].map(id) : id(chosen[name])]),
  ),
});

/**
 * The chain of choices from stream down to subject, for the chips of a list and the pickers of a form.
 * `lists` says which choices there are and where their rows come from, `place` whose screen it is, `made` the rows with which
 * it opens.
 */
export function useChoices<N extends string>(lists: ChoiceLists<N>, place: Place, made?: Chosen) {
  const choices = stepsOf(lists as ChoiceLists<string>, place);
  const cascade = useCascade(choices, made);
  return {
    ...cascade,
    /** The ids of the choices made, and whether the class has semesters. */
    filter: { ...placeOf(choices, cascade.chosen, {}), semesters: hasSemesters(cascade.chosen) },
    /** What a choice is called, "" before it is made. */
    nameOf: (name: N | 'semester') =>
      [cascade.chosen[name] ?? []]
        .flat()
        .map((row) => choices.find((choice) => choice.name === name)!.label(row))
        .join(', '),
  };
}

export type Choices = Omit<ReturnType<typeof useChoices>, 'nameOf'>;
export type ChoiceFilter = Choices['filter'];

/** Nothing chosen: the filter that a list starts with. */
export const NO_FILTER: ChoiceFilter = { semesters: false };

/**
 * The choices as most lists send them, "" for what isn't made. The semester travels only for a class that has them, and an
 * unchosen one is null there.
 */
export const filterFields = (by: ChoiceFilter) => ({
  class_id: by.class_id ?? '',
  department_id: by.stream_id ?? '',
  section_id: by.section_id ?? '',
  shift_id: by.shift_id ?? '',
  subject_id: by.subject_id ?? '',
  semester_id: by.semesters ? (by.semester_id ?? null) : undefined,
});
