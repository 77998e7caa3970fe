/*
 * Runs online exams from the list through the questions to the results. Exams and attempts are
 * made on first use and kept in `world.items`, so their ids hold for later requests. A paper that
 * is handed in becomes an attempt without marks, and the result route joins each attempt with its
 * exam again.
 */
import dayjs from 'dayjs';
import { ok, page, type Routes, refuse } from './reply';
import { byId, same, type World } from './world';

interface Question {
  id: number;
  question_description: string;
  question_type_id: number;
  marks: number;
  /**
   * Each option is a text that describes an object, in more than one notation, and is sent on
   * unparsed.
   */
  answer_option: string[];
}

interface Exam {
  id: number;
  exam_name: string;
  exam_format: string;
  /**
   * Hours, minutes and seconds: "00:01:00" is one minute.
   */
  exam_duration: string;
  /**
   * Two for each question, so the six of `SCIENCE` make 12 and the two of `SUMS` make 4.
   */
  total_marks: number;
  pass_percentage: number;
  publish_manually: string;
  exam_questions_id: number;
  subject: string;
  /** Without one, it has always just begun. */
  start_date_time?: string;
  /**
   * Left out of the list of exams, as is `subject`; a client fetches the questions by the exam's
   * id.
   */
  questions: Question[];
}

/**
 * Whatever follows the text is an option, however many there are; `examsOf` gathers them with a
 * rest pattern.
 */
type Asked = [type: number, text: string, ...options: string[]];

/** Each of the six kinds of question. */
const SCIENCE: Asked[] = [
  [1, 'Which planet is the largest?', "{answer_options:'<p>Jupiter</p>',is_answer:true}", "{answer_options:'Mars'}"],
  [
    2,
    '<p>Which of these are <b>mammals</b>?</p>',
    '{"answer_options":"Bat","is_answer":true}',
    '{"answer_options":"Whale","is_answer":true}',
    '{"answer_options":"Penguin"}',
  ],
  [3, 'Water boils at 100 °C at sea level.', "{answer_options:'True',is_answer:true}", "{answer_options:'False'}"],
  [
    4,
    'For which numbers does 2x < 10 hold?',
    "{answer_options:'x < 3'}",
    "{answer_options:'x < 5',is_answer:true}",
    "{answer_options:'x &gt; 5'}",
  ],
  [5, 'Why is the sky blue?', "{answer_options:''}"],
  [6, 'Name the gas that plants give off.', "{answer_options:'Oxygen'}"],
];

/**
 * Two exams share these, yet each gets questions with ids of their own, as `examsOf` builds them
 * anew per exam.
 */
const SUMS: Asked[] = [
  [1, '7 × 8 = ?', "{answer_options:'54'}", "{answer_options:'56',is_answer:true}", "{answer_options:'64'}"],
  [6, 'Half of 250?', "{answer_options:'125'}"],
];

/**
 * The order matters: `attemptsOf` takes the third exam as the one already sat. That is also the
 * one with a fifth value, the days since it began.
 */
const examsOf = (world: World): Exam[] =>
  (world.items.exams ??= (
    [
      ['Nature and numbers', 'Science', '00:45:00', SCIENCE],
      ['One minute of sums', 'Mathematics', '00:01:00', SUMS],
      ['Winter test', 'English', '01:00:00', SUMS, 6],
    ] as [string, string, string, Asked[], number?][]
  ).map(([exam_name, subject, exam_duration, asked, daysAgo]) => ({
    id: world.newId(),
    exam_name,
    subject,
    exam_format: 'Online',
    exam_duration,
    total_marks: asked.length * 2,
    pass_percentage: 40,
    publish_manually: '1',
    exam_questions_id: world.newId(),
    start_date_time: daysAgo ? dayjs().subtract(daysAgo, 'day').toISOString() : undefined,
    questions: asked.map(([question_type_id, question_description, ...answer_option]) => ({
      id: world.newId(),
      question_type_id,
      question_description,
      marks: 2,
      answer_option,
    })),
  })));

/** A paper that was handed in. */
interface Attempt {
  exam_id: number;
  student_id: number;
  created_at: string;
  /**
   * Null until somebody has marked the paper; 0 would be a real mark.
   */
  marks: number | null;
}

/**
 * Gives each student one marked attempt at the third exam, with 3, 2 or 1 marks in turn.
 */
const attemptsOf = (world: World): Attempt[] =>
  (world.items.attempts ??= world.students.map(({ id }, at) => ({
    exam_id: examsOf(world)[2]!.id,
    student_id: id,
    created_at: dayjs().subtract(6, 'day').toISOString(),
    marks: 3 - (at % 3),
  })));

const list: Routes[string] = ({ fields, world }) =>
  page(
    examsOf(world).map(({ questions: _, subject: __, ...exam }) => {
      // An exam without a start is dated one minute before the request: asked at 10:00, it runs
      // from 9:59 to 11:59 and so is open at each look. The winter test has a stored start six
      // days back and is over.
      const start = exam.start_date_time ?? dayjs().subtract(1, 'minute').toISOString();
      return { ...exam, start_date_time: start, end_date_time: dayjs(start).add(2, 'hour').toISOString() };
    }),
    fields,
  );

/** Online exams: two that can be begun whenever one looks, one that is over. */
export const exams: Routes = {
  'api/exam/getExamWithinInstituteForStudent': list,
  'api/exam/getExamOFStudentOrApplicantWithinInstitute': list,
  /** The same page by page, as the earlier client asks. */
  'api/exam/getExamWithinInstituteForStudent/': (ask) => list({ ...ask, fields: { pages: ask.tail.split('/')[0] } }),
  'v1/questions/fetchquestionsFromarr': ({ fields, world }) => ok(byId(examsOf(world), fields.id)?.questions ?? []),
  'api/exam_attended/': ({ fields, world }) => {
    const exam = byId(examsOf(world), fields.exam_id);
    const student = byId(world.students, fields.student_id);
    // Both must exist before anything is stored, since the results look up an attempt's exam
    // without a check.
    if (!exam || !student) return refuse('This exam is not known');
    const created_at = dayjs().toISOString();
    // Goes in front, so the latest paper heads the results.
    attemptsOf(world).unshift({ exam_id: exam.id, student_id: student.id, created_at, marks: null });
    return ok();
  },
  'api/exam_attended/getResultWithinInstitute': ({ fields, world }) => {
    // Here the request names the user, whereas handing in names the student.
    const student = world.students.find(({ user_id }) => same(user_id, fields.user_id));
    // For an unknown user the id is undefined, which no attempt carries, so the list is empty.
    const own = attemptsOf(world).filter(({ student_id }) => student_id === student?.id);
    return ok(
      own.map(({ exam_id, created_at, marks }) => {
        const { exam_name, total_marks, subject } = byId(examsOf(world), exam_id)!;
        // The status is a number inside `ExamRef` and a text outside it. Both test for null, so a
        // paper with 0 marks still counts as marked.
        return {
          ExamRef: {
            exam_name,
            total_marks,
            result_status: marks === null ? 0 : 1,
            SubjectRef: { subject_name: subject },
          },
          StudentRef: student,
          result_status: marks === null ? '0' : '1',
          student_obtained_marks: marks,
          exam_total_marks: total_marks,
          created_at,
        };
      }),
    );
  },
};
