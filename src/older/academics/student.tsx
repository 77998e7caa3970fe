/*
 * Holds the lists a student reads, one for each kind of item, all built on ClassItemListV1. That
 * component gets a path and a way to draw a row; a tap then hands the row to openItem or
 * openSyllabus together with the scene's title, which heads the item's own screen. What differs
 * between the lists is the choice of card lines and the extra details passed on.
 */
import { SubjectRow } from '@/academics/syllabus/SyllabusLists';
import { TimelineCard } from '@/ui/TimelineCard';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { ClassItemListV1 } from './ClassItemListV1';
import { lessonDetails, line, openItem, openSyllabus } from './items';

type Bag = Partial<TileLaunchParams>;

export const HomeworkStudentListScreenV1 = ({ title = '' }: Bag) => (
  <ClassItemListV1
    path={paths.StudViewHomeWork_api}
    bySubject
    renderItem={(row) => (
      <TimelineCard
        date={row.created_at}
        lines={[line.teacher(row), line.title(row), line.subject(row)]}
        onPress={() => openItem(title, row, { Date: row.submission_date })}
      />
    )}
  />
);

/**
 * The title line is written out here because this card labels it as an assignment title, not with
 * the label line.title would give.
 */
export const ClassworkStudentListScreenV1 = ({ title = '' }: Bag) => (
  <ClassItemListV1
    path={paths.StudViewClassWork_api}
    bySubject
    renderItem={(row) => (
      <TimelineCard
        date={row.created_at}
        lines={[line.teacher(row), line.subject(row), ['ASSIGNMENT_TITLE_TEXT', row.title]]}
        onPress={() => openItem(title, row)}
      />
    )}
  />
);

/**
 * The order function leaves the fields and their values as they are and only moves them: the page
 * comes before the subject, and the page size goes last.
 */
export const StudyMaterialStudentListScreenV1 = ({ title = '' }: Bag) => (
  <ClassItemListV1
    path={paths.StudentViewMaterial_api}
    bySubject
    order={({ subject_id, pages, pageSize, ...who }) => ({ ...who, pages, subject_id, pageSize })}
    renderItem={(row) => (
      <TimelineCard
        date={row.created_at}
        lines={[line.fullTeacher(row), line.subject(row), ['LISTITEM_TOPICNAME_TEXT', row.title]]}
        onPress={() => openItem(title, row)}
      />
    )}
  />
);

/**
 * Rows carry just the subject's name, or a dash when the row refers to no subject.
 */
export const SyllabusStudentListScreenV1 = ({ title = '' }: Bag) => (
  <ClassItemListV1
    path={paths.TeaViewSyllabus_api}
    renderItem={(row) => (
      <SubjectRow name={row.SubjectRef?.subject_name ?? '-'} onPress={() => openSyllabus(title, row)} />
    )}
  />
);

/**
 * The details from lessonDetails override openItem's own, so the topic takes the place of the
 * title.
 */
export const LessonPlanStudentListScreenV1 = ({ title = '' }: Bag) => (
  <ClassItemListV1
    path={paths.StudentViewLesson_api}
    bySubject
    renderItem={(row) => (
      <TimelineCard
        date={row.created_at}
        lines={[line.topic(row), line.code(row), line.subject(row), line.section(row)]}
        onPress={() => openItem(title, row, lessonDetails(row))}
      />
    )}
  />
);

export const AssignmentStudentListScreenV1 = ({ title = '' }: Bag) => (
  <ClassItemListV1
    path={paths.StudViewAsignemnt_api}
    bySubject
    renderItem={(row) => (
      <TimelineCard
        date={row.created_at}
        lines={[line.fullTeacher(row), line.subject(row), ['ASSIGNMENT_TITLE_TEXT', row.title]]}
        onPress={() => openItem(title, row, { Date: row.submission_date })}
      />
    )}
  />
);
