/*
 * Leads a student from the facts of an exam into its paper, all within one scene. ExamStartScreen
 * first shows ExamInfoCard and a button; pressing it swaps the whole page for ExamSessionView,
 * which mounts the Quiz. The Quiz loads the questions and runs the clock, and calls quizFinish
 * after a successful hand-in, upon which a message takes its place. Both steps are local state
 * that goes one way, so they last as long as the screen is mounted.
 */
import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { Fact } from '@/ui/Facts';
import { MessageView } from '@/ui/status';
import { theme } from '@/ui/theme';
import type { ExamBag } from './exams';
import { Quiz, type QuizProps, type Sitting } from './Quiz';

/** What a student should know before the clock starts; the button leads to the paper, and there is no way back. */
export function ExamStartScreen({ sitting, ...exam }: ExamBag & { sitting?: Sitting }) {
  const [started, setStarted] = useState(false);
  // The Quiz must not be mounted earlier: mounting it asks for the questions and starts the
  // countdown with the full duration.
  if (started)
    return (
      <ExamSessionView
        EXAM_ID={exam.Exam_ID}
        totalmarks={exam.totalmarks}
        std_id={exam.std_id}
        duration={exam.duration}
        academic_year_id={exam.academic_year_id}
        exam_questions_id={exam.exam_questions_id}
        Institute_ID={exam.Institute_ID}
        EXAMNAME={exam.examname}
        sitting={sitting}
      />
    );
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text style={styles.band} role="heading">
        {t('EXAM_INSTRUCTION_TEXT')}
      </Text>
      <ExamInfoCard
        totalMarks={exam.totalmarks}
        examName={exam.examname}
        startTime={exam.starttime}
        endTime={exam.endtime}
        duration={exam.duration}
      />
      <View style={styles.start}>
        <Pressable
          role="button"
          onPress={() => setStarted(true)}
          style={({ pressed }) => [styles.button, pressed && styles.pressed]}
        >
          <Text style={styles.go}>{t('Start_TEXT')}</Text>
        </Pressable>
        <Text style={styles.hint}>{t('START_EXAM_DESCRIPTION')}</Text>
      </View>
    </ScrollView>
  );
}

interface Info {
  totalMarks: number | string;
  examName: string;
  /**
   * Start and end arrive as finished text and are merely shown; the clock goes by the duration.
   */
  startTime: string;
  endTime: string;
  duration: string;
}

export function ExamInfoCard({ totalMarks, examName, startTime, endTime, duration }: Info) {
  const lines: [label: TextKey, value: number | string][] = [
    ['Total_MARKS_TEXT', totalMarks],
    ['EXAM_NAME_TEXT', examName],
    ['Start_Date_Time', startTime],
    ['End_Date_Time', endTime],
    ['EXAM_DURATION_TEXT', duration],
  ];
  // The lines are returned without a wrapper, so they become direct children of the scrolled page.
  // The label serves as key and must therefore stay unique among them.
  return lines.map(([label, value]) => (
    <View key={label} style={styles.line}>
      <Fact label={t(label)} value={value} />
    </View>
  ));
}

/** Holds the paper until it has been handed in. */
export function ExamSessionView({ EXAMNAME: _, ...exam }: Omit<QuizProps, 'quizFinish'> & { EXAMNAME: string }) {
  // Set once the server has the answers. It unmounts the Quiz, and the answers, which live in the
  // Quiz's state, go with it. EXAMNAME is taken out above because the Quiz has no such prop.
  const [finished, setFinished] = useState(false);
  if (finished) return <MessageView Message="Exam Finished" />;
  return <Quiz {...exam} quizFinish={() => setFinished(true)} />;
}

/**
 * The page grows to the height of the screen, so that the start area, with flex 1, can fill what
 * the lines leave and centre the button in it.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, paddingBottom: 24 },
  band: { padding: 10, backgroundColor: theme.accent, color: '#111', fontSize: 18, textAlign: 'center' },
  line: {
    marginHorizontal: 12,
    marginTop: 10,
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: theme.main,
    borderRadius: 10,
    backgroundColor: theme.card,
  },
  start: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  button: {
    minWidth: 96,
    height: 96,
    paddingHorizontal: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 48,
    backgroundColor: theme.success,
    boxShadow: '0 3px 8px rgba(0,0,0,0.3)',
  },
  pressed: { opacity: 0.7 },
  go: { color: 'white', fontSize: 17, fontWeight: '700' },
  hint: { color: theme.faint, fontSize: 15, textAlign: 'center' },
});
