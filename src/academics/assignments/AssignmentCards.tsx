/*
 * Shows one assignment as a column of cards: the teacher, the details, the description and the
 * files. Everything comes from the object handed in, and nothing is requested here. Card and
 * FilesCard are exported too, so that other parts of a screen can match these cards in width and
 * look.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { type TextKey, t } from '@/i18n';
import { Fact, FactCard } from '@/ui/Facts';
import { FileTiles } from '@/ui/FileTiles';
import { Html } from '@/ui/Html';
import { theme } from '@/ui/theme';
import { filesAt } from '../posts/items';
import { dayFirst } from '../posts/kinds';
import type { AssignmentDetailParams } from './assignments';

interface Props {
  assignment: AssignmentDetailParams;
  /** The mark that the student who reads this has got. */
  obtained?: number | string | null;
}

/** What has been set: by whom, for whom, until when, and the files that come with it. */
export function AssignmentCards({ assignment, obtained }: Props) {
  const { Firstname, Middlename, Lastname, Discription, Attachments, attachmentURL } = assignment;
  // The order here is the order on the screen. Lines with an empty or missing value are filtered
  // out below, so a caller hides one by leaving its field undefined. The date is checked first, so
  // `dayFirst` never gets a missing one.
  const lines: [label: TextKey, value: number | string | null | undefined][] = [
    ['LISTITEM_TITLE_TEXT', assignment.Title],
    ['FILTER_CLASS_TEXT', assignment.class],
    ['SEMESTER', assignment.semester],
    ['FILTER_SECTION_TEXT', assignment.section],
    ['SHIFT_TEXT', assignment.shift],
    ['FILTER_SUBJECT_TEXT', assignment.Subject],
    ['Submission_Date', assignment.Date && dayFirst(assignment.Date)],
    ['STUDENT_OBTAIN_MARKS_TEXT', obtained],
    ['Total_MARKS_TEXT', assignment.totalMarks],
  ];
  // A description can also arrive as the word "null", which counts as none.
  return (
    <>
      <Card>
        <Fact
          label={`${t('Employee')}/${t('FACULTY_TEXT')}`}
          value={[Firstname, Middlename, Lastname].filter(Boolean).join(' ')}
        />
      </Card>
      <Card title={`${t('Details')} :`} lines={lines.filter(([, value]) => value)} />
      {Discription && Discription !== 'null' && (
        <Card title={`${t('DISCRIPTION_TEXT')} :`}>
          <Html html={Discription} style={styles.text} />
        </Card>
      )}
      <FilesCard title={t('Attachements')} files={filesAt(attachmentURL, Attachments)} />
    </>
  );
}

/** A card as wide as the fields of a form. */
export const Card = (card: ComponentProps<typeof FactCard>) => (
  <View style={styles.card}>
    <FactCard {...card} />
  </View>
);

/** Nothing where there are no files. */
export const FilesCard = ({ title, files }: { title: string; files: string[] }) =>
  files.length > 0 && (
    <Card title={`${title} :`}>
      <FileTiles files={files} every />
    </Card>
  );

/**
 * The negative margin lets a card reach 12 further on both sides than its container would allow.
 */
const styles = StyleSheet.create({ card: { marginHorizontal: -12 }, text: { color: theme.faint } });
