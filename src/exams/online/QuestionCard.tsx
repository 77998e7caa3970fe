/*
 * Draws one question of the paper with radio buttons, checkboxes or text boxes, as controlOf
 * decides. It keeps no state: a tap or a keystroke makes a changed copy of the question with a
 * function from the paper module and hands it to onAnswer with its place. The Quiz puts the copy
 * into its paper, and the new question comes back as a prop.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { Html } from '@/ui/Html';
import { Icon, type IconName } from '@/ui/Icon';
import { theme } from '@/ui/theme';
import { Assignanswers, CheckBox, controlOf, type ExamAttemptQuestion, writeAnswer } from './paper';

interface Props {
  /** Its place on the paper, from 0. */
  at: number;
  question: ExamAttemptQuestion;
  /** How its options were written. */
  written: string[];
  /** The same function for all: while one question is being answered, the others aren't drawn anew. */
  onAnswer: (at: number, question: ExamAttemptQuestion) => void;
}

/** One question, and under it what it is answered with. */
export function QuestionCard({ at: place, question, written, onAnswer }: Props) {
  // The answers and written run side by side: paperOf makes both from the same options in the same
  // order, so written[at] is the text, with its tags, of answers[at].
  const { question_description, answers } = question;
  // Type 2 gives "several" and so checkboxes. A type without an entry, such as 7, gives undefined:
  // none of the branches below applies, and the heading stands alone.
  const control = controlOf(question);
  // Place 0 reads "(1) -". It also names the radio group and the text boxes for a screen reader.
  const number = `(${place + 1}) -`;
  // Places can serve as keys because answering never adds, removes or reorders options. A text box
  // stays empty until its status is set, since answer_options holds the server's own text up to
  // then.
  return (
    <View style={styles.card}>
      <View style={styles.heading} role="heading" aria-level={2}>
        <Text style={styles.question}>{number}</Text>
        <View style={styles.rest}>
          <Html html={String(question_description ?? '')} style={styles.question} />
        </View>
      </View>
      {control === 'one' && (
        <View role="radiogroup" aria-label={number}>
          {answers.map(({ status }, at) => (
            <Option
              key={at}
              role="radio"
              marked={!!status}
              onPress={() => onAnswer(place, Assignanswers(question, at))}
            >
              <Html html={written[at]!} />
            </Option>
          ))}
        </View>
      )}
      {control === 'several' &&
        answers.map(({ status }, at) => (
          <Option key={at} role="checkbox" marked={!!status} onPress={() => onAnswer(place, CheckBox(question, at))}>
            <Html html={written[at]!} />
          </Option>
        ))}
      {(control === 'long' || control === 'short') &&
        answers.map(({ status, answer_options }, at) => (
          <AnswerBox
            key={at}
            number={number}
            long={control === 'long'}
            text={status ? answer_options : ''}
            onWrite={(text) => onAnswer(place, writeAnswer(question, at, text))}
          />
        ))}
    </View>
  );
}

interface OptionProps {
  /**
   * Decides both what a screen reader announces and which pair of signs is drawn.
   */
  role: 'radio' | 'checkbox';
  marked: boolean;
  onPress: () => void;
  children: ReactNode;
}

/** The sign of an option that isn't marked, and of one that is. */
const SIGNS: Record<OptionProps['role'], [IconName, IconName]> = {
  radio: ['circle', 'check-circle'],
  checkbox: ['square', 'check-square'],
};

const Option = ({ role, marked, onPress, children }: OptionProps) => (
  <Pressable
    role={role}
    aria-checked={marked}
    onPress={onPress}
    style={({ pressed }) => [styles.option, marked && styles.marked, pressed && styles.pressed]}
  >
    <Icon name={SIGNS[role][marked ? 1 : 0]} />
    <View style={styles.rest}>{children}</View>
  </Pressable>
);

interface BoxProps {
  number: string;
  long: boolean;
  /**
   * What the paper holds, not a copy: if onWrite didn't reach the paper, typed letters would
   * disappear again.
   */
  text: string;
  onWrite: (text: string) => void;
}

function AnswerBox({ number, long, text, onWrite }: BoxProps) {
  // The box has no label on the screen, so the hint also goes into its spoken name, as in "(3) -
  // Answer.....".
  const hint = long ? 'Write Your Answer.....' : 'Answer.....';
  // The return key must break the line in a long answer, so "done" is set for the short one alone.
  return (
    <TextInput
      value={text}
      onChangeText={onWrite}
      placeholder={hint}
      placeholderTextColor={theme.faint}
      aria-label={`${number} ${hint}`}
      multiline={long}
      returnKeyType={long ? undefined : 'done'}
      underlineColorAndroid="transparent"
      style={[styles.box, long && styles.long]}
    />
  );
}

/**
 * The frame shared by options and text boxes. It is spread in first, so that a style can override
 * it.
 */
const box = { borderWidth: 1, borderColor: theme.line, borderRadius: 8, marginHorizontal: 10, marginTop: 10 } as const;

/**
 * The marked style comes after option in the list of styles, which lets its border colour win over
 * the frame's. Hidden overflow cuts the dark heading to the card's round corners, and minWidth 0
 * lets long content shrink and wrap beside its number or sign.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 14, paddingBottom: 10, borderRadius: 10, overflow: 'hidden', backgroundColor: theme.card },
  heading: { flexDirection: 'row', gap: 6, padding: 12, backgroundColor: '#2D4B79' },
  question: { color: 'white', fontSize: 16, lineHeight: 23, fontWeight: '600' },
  rest: { flex: 1, minWidth: 0 },
  option: { ...box, minHeight: 48, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  marked: { borderColor: theme.accent, backgroundColor: '#FEF9E7' },
  pressed: { opacity: 0.7 },
  box: { ...box, minHeight: 48, paddingHorizontal: 12, fontSize: 16, color: theme.text, outlineColor: theme.main },
  long: { height: 130, paddingVertical: 10, textAlignVertical: 'top' },
});
