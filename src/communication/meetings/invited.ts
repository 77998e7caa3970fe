import { forEach, pickLists, type Source } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { askPickList, type PickList, tells } from '@/core/pickList';
import { distinct, same } from '@/core/records';
import { withRows } from '@/core/server';
import type { Whose } from '@/core/whose';
import { t } from '@/i18n';

interface SectionRow {
  id: Id;
  section_name: string;
  class_id?: Id;
  class_name?: string;
}

const told = (list: PickList): PickList => ({ ...list, tell: tells.failures });

/** The streams in which somebody is a class teacher: one row for each class. */
const ownStreams: PickList = {
  path: 'api/assignclassteacher/withinEmployeeID/',
  of: 'employee_id',
  rows: (classes: { DepartmentRef?: { id: Id } | null }[]) =>
    distinct(
      classes.flatMap(({ DepartmentRef }) => DepartmentRef ?? []),
      'id',
    ),
  tell: tells.failures,
};

/** Only the shift in which a teacher works, where that is known. */
const ownShift: Source = async (place) => {
  const got = await askPickList(told(pickLists.shifts), place);
  const own = got.rows?.filter(({ id }) => same(id, place.shift_id));
  return own?.length ? { ...got, rows: own } : got;
};

/** What the server refuses for one class or section costs the others nothing. */
const spared = { accepts: withRows, tell: tells.failures };

const sectionsOfClasses = forEach('class', ({ id }) => ({ class_id: id }), {
  path: 'api/common/fetchAllBatchwithinClass',
  form: ['class_id', 'institute_id'],
  ...spared,
});

/** Most classes have a section A: each says whose it is. */
const sections: Source = async (place, chosen) => {
  const got = await sectionsOfClasses(place, chosen);
  const named = distinct(got.rows ?? [], 'id').map((section) => {
    const own = chosen.class.find(({ id }: { id: Id }) => same(id, section.class_id));
    return { ...section, class_name: own?.class_name ?? section.ClassRel?.class_name };
  });
  return { ...got, rows: got.rows && named };
};
const sectionText = ({ section_name, class_name }: SectionRow) =>
  class_name ? `${section_name} (${t('FILTER_CLASS_TEXT')}: ${class_name})` : section_name;

/** Whose parents are invited: students of several sections of several classes. */
export const invited = ({ role }: Whose): ChoiceLists => ({
  stream: role === 'SCH_TEACHER' ? ownStreams : told(pickLists.streams),
  shift: role === 'SCH_TEACHER' ? ownShift : told(pickLists.shifts),
  class: {
    from: told({ ...pickLists.classes, form: ['stream_id', 'shift_id', 'institute_id'] }),
    several: true,
    summary: (classes) => classes.map(({ class_name }) => class_name).join(','),
  },
  section: {
    from: sections,
    several: true,
    label: sectionText,
    summary: (chosen) => chosen.map(sectionText).join('\n'),
  },
  student: {
    from: forEach('section', ({ id, class_id }) => ({ class_id, section_id: id }), {
      path: 'api/users/getStudentListWithClassAndSection',
      form: ['class_id', 'section_id', 'institute_id', 'academic_year_id'],
      ...spared,
    }),
    several: true,
    summary: (students) => students.map(({ first_name }) => first_name).join(', '),
  },
});
