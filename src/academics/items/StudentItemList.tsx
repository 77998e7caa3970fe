import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { pickLists } from '@/core/choices';
import type { TileScenes } from '@/core/launchParams';
import type { Id } from '@/core/login';
import { askPage, pagination } from '@/core/pages';
import { askPickList, type PickList, tells } from '@/core/pickList';
import { scenes, useScene } from '@/core/scenes';
import { byStatus } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { showAlert } from '@/platform/alerts';
import { dateBubble } from '@/ui/cardRows';
import { FormDropdown } from '@/ui/form/Dropdown';
import { PagedRows } from '@/ui/PagedRows';
import { loader } from '@/ui/status';
import { Gate } from '@/ui/Tabs';
import { TimelineCard, type TimelineCardProps } from '@/ui/TimelineCard';
import { useTitleBar } from '@/ui/TitleBar';
import type { AcademicDetailParams } from './AcademicItemDetailScreen';
import { type AcademicItemRecord, itemDetails, semesterOf } from './items';

/** A student's bag; a parent's carries the chosen child's ids, and now and then lacks some. */
export type ReaderLaunch = Pick<TileScenes['stdhomework'], 'title'> & Partial<TileScenes['stdhomework']>;

interface Props<Row extends AcademicItemRecord> {
  launch: ReaderLaunch;
  /** The module's keyword: its name with "_Show" opens the list. */
  keyword: string;
  path: string;
  /** Offers the subjects of the section, to see one subject alone. */
  bySubject?: boolean;
  /** What the card shows; null for a row that has nothing to show. */
  card?: (row: Row) => Omit<TimelineCardProps, 'onClick' | 'day' | 'month' | 'year'> | null;
  /** Draws a row in another way than as a dated card. */
  draw?: (row: Row, open: () => void) => ReactElement;
  /** Makes a row out of what the server sends. */
  read?: (row: any) => Row;
  /** Who asks isn't named beside the query. */
  unsigned?: boolean;
  details: (row: Row) => AcademicDetailParams;
}

/** What has been posted to a student's class, for the student and for a parent. */
export function StudentItemList<Row extends AcademicItemRecord>(props: Props<Row>) {
  const { launch, keyword, path, bySubject, card, draw, read, unsigned, details } = props;
  const { title, Institute_ID, USER_ROLES_ID, academic_year_id, classID, sectionID, studentID, userID } = launch;
  const scene = useScene();
  useTitleBar({ title });
  const permission = usePermissions({
    keyword,
    Institute_ID,
    USER_ROLES_ID,
    onFailure: (text) => showAlert({ text }),
  });
  const [subjects, setSubjects] = useState<any[]>([]);
  const [subject, setSubject] = useState<{ subject_id: Id } | null>(null);
  const [choosing, setChoosing] = useState(false);

  const list = usePagedList<Row, Id>(async (pages, subject_id) => {
    const page = await askPage<Row>(
      {
        path,
        json: {
          filter: { subject_id },
          ...(unsigned ? {} : { id: userID, login_type: 'Student' }),
          pagination: pagination(pages),
          query: {
            academic_year: academic_year_id,
            class_id: classID,
            institute_id: Institute_ID,
            section_id: sectionID,
            student_id: studentID,
            users_id: userID,
          },
          search: '',
        },
      },
      scene.back,
    );
    return page && read ? { ...page, rows: page.rows.map(read) } : page;
  }, '');

  // biome-ignore lint/correctness/useExhaustiveDependencies: the list opens once
  useEffect(() => {
    const place = { class_id: classID, section_id: sectionID, academic_year_id, institute_id: Institute_ID };
    if (bySubject)
      void askPickList(SUBJECTS, place).then(({ rows, tell }) => {
        setSubjects(rows ?? []);
        tell?.();
      });
    void list.start();
  }, []);

  const renderItem = (row: Row) => {
    const open = () =>
      scenes.open('academyDetails', { header: title, semester: semesterOf(row), ...itemDetails(row), ...details(row) });
    if (draw) return draw(row, open);
    const shown = card?.(row);
    return shown ? <TimelineCard {...dateBubble(row.created_at)} {...shown} onClick={open} /> : null;
  };
  return (
    <Gate
      permission={permission.of(`${keyword}_Show`)}
      render={() => (
        <View style={styles.page}>
          {bySubject && (
            <View style={styles.picker}>
              <FormDropdown
                options={subjects}
                defaultValue={t('PICKER_SELECT_SUBJECT')}
                value={subject}
                label={(row) => row.SubjectRef.subject_name}
                onSelect={(_, row) => {
                  setSubject(row);
                  setChoosing(true);
                  void list.start(row.subject_id).then(() => setChoosing(false));
                }}
              />
            </View>
          )}
          <PagedRows list={list} renderItem={renderItem} />
          {loader(choosing || (!list.read && !list.failed))}
        </View>
      )}
    />
  );
}

/** Every subject of the student's section. */
const SUBJECTS: PickList = {
  ...pickLists.subjects,
  form: ['class_id', 'section_id', 'academic_year_id', 'institute_id'],
  accepts: byStatus,
  tell: tells.all,
};

const styles = StyleSheet.create({ page: { flex: 1 }, picker: { paddingHorizontal: 17, paddingTop: 6 } });
