import { Image, Linking, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import { useScene } from '@/core/scenes';
import { t } from '@/i18n';
import { dateText } from '@/i18n/dateText';
import { FactText } from '@/ui/Facts';
import { FileTiles } from '@/ui/FileTiles';
import { Html } from '@/ui/Html';
import { Icon } from '@/ui/Icon';
import { ScreenHeader } from '@/ui/ScreenHeader';
import { theme } from '@/ui/theme';
import { useScreen } from '@/ui/useScreen';
import { TaskProgress } from '../tasks/TaskProgress';
import type { TaskAssigneeRecord } from '../tasks/tasks';
import { filesOf } from './attachments';
import { dayFirst, kindOf, rowsOf } from './kinds';

/** What a list hands on of the item that is opened; each kind has fields of its own. */
export interface AcademicDetailParams {
  /** The title of the list, which tells the kind. */
  header?: string;
  Title?: string | null;
  Subject?: string;
  subject?: string;
  Discription?: string | null;
  Date?: string;
  UploadDate?: string;
  Firstname?: string | null;
  Middlename?: string | null;
  Lastname?: string | null;
  TeacherImage?: string | null;
  Attachments?: string[] | string | null;
  class?: string;
  section?: string;
  stream?: string;
  shift?: string;
  Semester?: string;
  semester?: string;
  usertype?: string;
  referenceNo?: string;
  circulerDate?: string;
  priority?: string;
  status?: string;
  uploaded_by?: string;
  /** The assignees of a task, for those who may know how far each is. */
  Tasks?: TaskAssigneeRecord[];
  TaskforPrincipal?: boolean;
  /** It is one assignee's part of a task: the names and the status are that person's. */
  ofOne?: boolean;
  /** The names are those of the teacher who gave a student task, not of the student. */
  fromTeacher?: boolean;
  /** A syllabus shows its title as well. */
  titled?: boolean;
  codes?: string;
  LessonArray?: unknown[];
  /** "YouTubeUrl" for a video link, whose id and name follow. */
  attachType?: string;
  youtubeurl?: string;
  urlName?: string;
}

/** One posted item in full, as its list knew it. */
export default function AcademicItemDetailScreen(item: AcademicDetailParams) {
  const kind = kindOf(item.header);
  const { scale } = useScreen();
  const video = item.attachType === 'YouTubeUrl' && item.youtubeurl;
  return (
    <View style={styles.page}>
      <ScreenHeader headerTitle={item.header ?? ''} onLeftPress={useScene().back} />
      <ScrollView contentContainerStyle={styles.body}>
        {(item.usertype !== 'Student' || item.fromTeacher) && (
          <Uploader item={item} dated={kind === 'CircularHeader'} />
        )}
        {rowsOf(kind, item).map(([label, value]) => (
          <FactText key={label} label={t(label)} value={value(item) || '-'} />
        ))}
        {/* What was never written came to the server as this word. */}
        {item.Discription != null && item.Discription !== 'null' && (
          <View>
            <FactText label={t('DISCRIPTION_TEXT')} value="" />
            <Html html={item.Discription} style={{ fontSize: scale(13) }} />
          </View>
        )}
        {item.Tasks && <TaskProgress rows={item.Tasks} />}
        {video && <VideoLink id={video} name={item.urlName ?? ''} />}
        <FileTiles files={filesOf(item.header, item.Attachments)} />
      </ScrollView>
    </View>
  );
}

function Uploader({ item, dated }: { item: AcademicDetailParams; dated: boolean }) {
  const { scale } = useScreen();
  const size = scale(65);
  const posted = dated ? dayFirst(item.UploadDate) : '-';
  const name = [item.Firstname, item.Middlename, item.Lastname].filter(Boolean).join(' ');
  const isAssignee = item.ofOne && !item.fromTeacher;
  return (
    <View style={styles.uploader}>
      <Image
        source={item.TeacherImage ? { uri: item.TeacherImage } : require('../../../assets/noimage.png')}
        style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: theme.line }}
      />
      <View style={styles.poster}>
        {isAssignee ? (
          <FactText label={t('LISTITEM_EMPLOYEE_TEXT')} value={name || '-'} />
        ) : (
          <Text style={[styles.name, { fontSize: scale(14) }]}>{name}</Text>
        )}
        {posted !== '-' && (
          <Text style={[styles.posted, { fontSize: scale(14) }]}>
            {`${posted} ${dateText(item.UploadDate, 'dddd')}`}
          </Text>
        )}
      </View>
    </View>
  );
}

function VideoLink({ id, name }: { id: string; name: string }) {
  const { scale } = useScreen();
  const open = () => void Linking.openURL(`https://www.youtube.com/watch?v=${encodeURIComponent(id)}`);
  return (
    <Pressable onPress={open} role="link" aria-label={name} style={styles.link}>
      <Icon name="play-circle" />
      <Text style={[styles.label, styles.underlined, { fontSize: scale(13) }]}>{name}</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: 'white' },
  body: { padding: 10, gap: 10, paddingBottom: 40 },
  uploader: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 8 },
  poster: { flex: 1, gap: 4 },
  name: { color: 'black', fontWeight: '700' },
  posted: { color: theme.faint },
  label: { color: theme.main, fontWeight: '500' },
  link: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
  underlined: { flex: 1, textDecorationLine: 'underline' },
});
