import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { showOkAlert } from '@/core/alerts';
import type { Id } from '@/core/login';
import { save, useBusy } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { FAILED, type Request, send, unlessRefused } from '@/core/server';
import { useLatest } from '@/core/useLatest';
import { t } from '@/i18n';
import { guardPage } from '@/platform/page';
import { FormPage } from '@/ui/form/FormPage';
import { AlertView } from '@/ui/Notices';
import { RetryNotice } from '@/ui/SceneNotice';
import { loader, MessageView } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';
import { theme } from '@/ui/theme';
import { Countdown } from './Countdown';
import { secondsOf } from './exams';
import { type ExamAttemptQuestion, type ExamAttemptRecord, type ExamPaper, isAnswered, paperOf } from './paper';
import { QuestionCard } from './QuestionCard';

/** How an exam is sat. */
export interface Sitting {
  /** How many seconds there are for an exam of this duration. */
  secondsOf: (duration: string) => number;
  /** How what a student has answered is sent. */
  handIn: (attempt: ExamAttemptRecord) => Pick<Request, 'json' | 'form'>;
  /** Each option goes back with the server's word on whether it is right. */
  solved?: boolean;
}

const usual: Sitting = { secondsOf, handIn: (json) => ({ json }) };

export interface QuizProps {
  EXAM_ID: Id;
  exam_questions_id?: Id;
  Institute_ID?: Id;
  std_id?: Id;
  academic_year_id?: Id;
  totalmarks: number | string;
  duration: string;
  sitting?: Sitting;
  /** Drops the paper with all its answers: only once the server has them. */
  quizFinish: () => void;
}

const base = 'TALVORE_API_LOCAL' as const;

/** How long a phone without network may wait before the student can try again. */
const PATIENCE = 30_000;

/** The paper of an exam, which the student answers while its clock runs. */
export function Quiz({ sitting = usual, ...exam }: QuizProps) {
  const { back } = useScene();
  const { paper, why, load, answer } = usePaper(exam.EXAM_ID, sitting.solved);
  const [sending, run] = useBusy();
  const [leaving, setLeaving] = useState(false);
  const [missed, setMissed] = useState(false);

  const SubmitExam = () => {
    if (!paper) return setMissed(true); // the clock doesn't wait for the questions, as the button does
    setLeaving(false); // the clock may run out over the question
    const attempt: ExamAttemptRecord = {
      academic_year_id: exam.academic_year_id,
      exam_id: exam.EXAM_ID,
      exam_question_id: exam.exam_questions_id,
      institute_id: exam.Institute_ID,
      student_id: exam.std_id,
      totalexammarks: exam.totalmarks,
      questions: paper.questions,
    };
    void run(async () => {
      const request = { base, path: 'api/exam_attended/', pair: false, timeout: PATIENCE, ...sitting.handIn(attempt) };
      if (!(await save(request, { lost: t('HAND_IN_AGAIN') }))) return;
      exam.quizFinish();
      showOkAlert('Exam Attended Successfully');
      back();
    });
  };
  const answered = !!paper?.questions.some(isAnswered);
  // Answers on their way are still needed: the hand-in may fail.
  useTitleBar({ onBack: answered ? () => setLeaving(!sending) : undefined });
  useEffect(() => (answered ? guardPage() : undefined), [answered]);

  if (missed) return <MessageView Message={t('EXAM_WITHOUT_QUESTIONS')} />;
  return (
    <View style={styles.page}>
      <View style={styles.bar}>
        <View style={styles.time}>
          <Text style={styles.label}>{`${t('REMAING_TIME_TEXT')}\u00a0:`}</Text>
          <Countdown seconds={sitting.secondsOf(exam.duration)} onEnd={SubmitExam} />
        </View>
        <Pressable
          role="button"
          onPress={SubmitExam}
          disabled={!paper}
          style={({ pressed }) => [styles.submit, (pressed || !paper) && styles.faint]}
        >
          <Text style={styles.text}>{t('SUBMIT_BUTTON')}</Text>
        </Pressable>
      </View>
      {paper && (
        <FormPage>
          {paper.questions.map((question, at) => (
            <QuestionCard key={at} at={at} question={question} written={paper.written[at]!} onAnswer={answer} />
          ))}
        </FormPage>
      )}
      {why && <RetryNotice why={why} again={load} />}
      {loader((!paper && !why) || sending)}
      {leaving && (
        <AlertView
          alert={{
            title: '',
            text: 'Your answers will be lost. Leave the exam?',
            buttons: [{ text: t('YES_TEXT'), onPress: back }, { text: t('NO_TEXT') }],
            cancelable: false, // by the second tap of a double one
          }}
          close={() => setLeaving(false)}
        />
      )}
    </View>
  );
}

/** The questions with what has been answered so far, or why there are none; neither while they are awaited. */
interface Asked {
  paper?: ExamPaper;
  why?: string;
}

async function askPaper(id: Id, solved?: boolean): Promise<Asked> {
  const path = 'v1/questions/fetchquestionsFromarr';
  const answer = await send({ base, path, form: { id }, pair: false, accepts: unlessRefused, timeout: PATIENCE });
  try {
    const paper = paperOf(answer.reply?.data, solved);
    if (paper.questions.length) return { paper };
    if (answer.outcome === 'accepted') return { why: t('NO_DATA') };
  } catch (error) {
    console.error(error);
  }
  return { why: answer.outcome === 'accepted' ? FAILED : answer.message };
}

function usePaper(id: Id, solved?: boolean) {
  const [asked, setAsked] = useState<Asked>({});
  const latest = useLatest();
  const load = () => {
    setAsked({});
    void latest(() => askPaper(id, solved), setAsked);
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: asked once for each exam
  useEffect(load, []);

  const answer = (place: number, answered: ExamAttemptQuestion) =>
    setAsked(({ paper }) => ({
      paper: paper && { ...paper, questions: paper.questions.with(place, answered) },
    }));
  return { ...asked, load, answer };
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#E7E7E7' },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    paddingVertical: 8,
    backgroundColor: theme.page,
    borderBottomWidth: 1,
    borderColor: theme.line,
  },
  time: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8 },
  label: { color: theme.main, fontSize: 15, fontWeight: '600' },
  submit: {
    minHeight: 44,
    paddingHorizontal: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: theme.main,
  },
  faint: { opacity: 0.6 },
  text: { color: 'white', fontSize: 15, fontWeight: '700' },
});
