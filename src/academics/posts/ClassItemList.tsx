import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickLists } from '@/core/choiceRequests';
import type { Id } from '@/core/login';
import { askPage, pagination, studentQuery } from '@/core/pages';
import { type PickList, tells } from '@/core/pickList';
import { scenes, useScene } from '@/core/scenes';
import { type Reply, withRows } from '@/core/server';
import { type Choices, useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { iOS } from '@/platform/system';
import { FormDropdown } from '@/ui/form/Dropdown';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import type { AcademicDetailParams } from './AcademicItemDetailScreen';
import { type AcademicItemRecord, itemDetails, semesterOf } from './items';

interface Props<Row extends AcademicItemRecord> {
  title: string;
  /** The module's keyword: its name with "_Show" opens the list. */
  keyword: string;
  path: string;
  /** Offers the subjects of the section, to see one subject alone. */
  bySubject?: boolean;
  /** Pulling the list down shows all subjects again. */
  refreshesAll?: boolean;
  /** Makes a row out of what the server sends. */
  read?: (row: any, reply: Reply) => Row;
  /** Who asks isn't named beside the query. */
  unsigned?: boolean;
  renderItem: (row: Row, open: () => void) => ReactElement | null;
  /** What the usual detail screen is told beside what every item has. */
  details?: (row: Row) => AcademicDetailParams;
  /** Opens another screen in place of the usual one. */
  open?: (row: Row) => void;
}

/** What has been posted to a class, for its students and their parents. */
export function ClassItemList<Row extends AcademicItemRecord = AcademicItemRecord>(props: Props<Row>) {
  const { title, keyword, path, bySubject, refreshesAll, read, unsigned, renderItem, details } = props;
  const whose = useWhose();
  const { back } = useScene();
  const permission = usePermissions(keyword, { onFailure: (text) => showAlert({ text }) });
  const list = usePagedList<Row, Id>(
    (pages, subject_id) =>
      askPage(
        {
          path,
          json: {
            filter: { subject_id },
            ...(unsigned ? {} : { id: whose.user_id, login_type: 'Student' }),
            pagination: pagination(pages),
            query: studentQuery(whose),
            search: '',
          },
        },
        { read, onRefusal: back },
      ),
    '',
  );
  const subjects = useChoices(bySubject ? { subject: SUBJECTS } : {}, whose);
  const openDetails = (row: Row) =>
    scenes.open('academyDetails', { header: title, semester: semesterOf(row), ...itemDetails(row), ...details?.(row) });
  const { open = openDetails } = props;
  const showAll = () => {
    subjects.clear();
    list.start('');
  };
  return (
    <Gate
      permission={permission.of(`${keyword}_Show`)}
      render={() => (
        <PagedRows
          list={list}
          head={bySubject && <SubjectPicker choices={subjects} onChoose={(row) => list.start(subjectOf(row))} />}
          renderItem={(row) => renderItem(row, () => open(row))}
          onRefresh={refreshesAll ? showAll : undefined}
        />
      )}
    />
  );
}

/** The server takes either id of a subject: its own, or on iOS the one by which the section names it. */
const subjectOf = ({ SubjectRef, subject_id }: SubjectRow): Id => (iOS ? subject_id : (SubjectRef?.id ?? subject_id));

/** Every subject of the student's section. */
const SUBJECTS: PickList = {
  ...pickLists.subjects,
  form: ['class_id', 'section_id', 'academic_year_id', 'institute_id'],
  accepts: withRows,
  tell: tells.all,
};

interface SubjectRow {
  subject_id: Id;
  SubjectRef?: { id: Id } | null;
}

interface Picker {
  choices: Choices;
  onChoose: (subject: SubjectRow) => void;
}

/** Narrows a list to one subject. */
export const SubjectPicker = ({ choices, onChoose }: Picker) => (
  <View style={styles.picker}>
    <FormDropdown
      options={choices.lists.subject}
      defaultValue={t('PICKER_SELECT_SUBJECT')}
      value={choices.chosen.subject}
      label={(row) => row.SubjectRef?.subject_name ?? row.subject_name ?? '-'}
      loading={!!choices.loading}
      onRetry={choices.failed ? choices.retry : undefined}
      onSelect={(_, row) => {
        choices.choose('subject', row);
        onChoose(row);
      }}
    />
  </View>
);

const styles = StyleSheet.create({ picker: { paddingHorizontal: 17, paddingTop: 6 } });
