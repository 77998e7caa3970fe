/*
 * Gives teachers a pair of tabs for each of four kinds of item: one to post it, one to see what
 * they have posted. The upload screens are settings for UploadForm, naming the request's fields,
 * the attachment folder and the texts. Three of the view tabs are settings for StaffItemList,
 * joined with the teacher's id in OwnItemList, while the syllabus has a list of its own. Finally
 * twoTabs binds an upload screen and a view into one exported screen.
 */
import type { ReactElement } from 'react';
import { showOkAlert } from '@/core/alerts';
import type { ChoiceLists } from '@/core/choices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { iOS } from '@/platform/system';
import { PagedRows } from '@/ui/PagedRows';
import { Tabs } from '@/ui/Tabs';
import { TimelineCard } from '@/ui/TimelineCard';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { notice } from '../notices';
import { t } from '../texts';
import { ownChoices } from './choices';
import { askItems, line, openSyllabus } from './items';
import { StaffItemList, type StaffItems } from './StaffItemList';
import { UploadForm } from './UploadForm';

type Bag = Partial<TileLaunchParams>;

/** Which class it is for, as all four requests begin. */
const audience = ['class_id', 'section_id', 'subject_id'] as const;
/**
 * Shared by the four field lists. UploadForm's parts are names, not values, so a field must be
 * named there to be listed for the request.
 */
const poster = ['employee_id', 'institute_id', 'title'] as const;

/**
 * The one upload here that is dated, which is why only its parts name a submission_date.
 */
export const HomeworkUploadScreenV1 = () => (
  <UploadForm
    path={paths.TeacherUploadHomeWork_api}
    folder="homework_attachment"
    parts={[
      ...([...poster, 'department_id', ...audience] as const),
      ...(['academic_year_id', 'uploadpath', 'description', 'submission_date'] as const),
    ]}
    title="HOMEWORK_TITLE_TEXT"
    sending="PLEASEWAIT_LOADER_HOMEWORK"
    done="HOMEWORK_UPLOADED"
    dated
    crop
    tell={(text) => notice(text, { kind: 'success', duration: 4000 })}
  />
);

export const ClassworkUploadScreenV1 = () => (
  <UploadForm
    path={paths.TeacherUploadClassWork_api}
    folder="classwork_attachment"
    parts={[...poster, 'department_id', ...audience, 'academic_year_id', 'uploadpath', 'description']}
    title="CLASSWORK_TITLE_TEXT"
    sending="PLEASE_WAIT_LOADER_CLASSWORK"
    done="CLASSWORK_UPLOADED"
    untitled={() => t('INSERT_CLASSWORK')}
  />
);

/**
 * What stands for nothing here is the four-letter text null, not the value.
 */
export const StudyMaterialUploadScreenV1 = () => (
  <UploadForm
    path={paths.TeacherUploadMaterial_api}
    folder="notes_attachment"
    parts={[...poster, 'department_id', ...audience, 'uploadpath', 'academic_year_id', 'description']}
    nothing="null"
    title="STUDY_MATERIAL_TITLE_TEXT"
    sending="PLEASE_WAIT_LOADER_STUDYMATERIAL"
    done="SM_UPLOAD"
    untitled={() => t('NOTESTITLE')}
  />
);

/**
 * Several names differ from the other uploads: the stream goes as stream_id, the text as
 * syllabus_instructions and the file as upload_syllabus. The alert about a single file comes up
 * for any source on iOS, but elsewhere only for documents; a gallery source on Android would make
 * the condition false and show nothing.
 */
export const SyllabusUploadScreenV1 = () => (
  <UploadForm
    path={paths.TeacherUploadSyllabus_api}
    folder="syllabus_attachment"
    parts={[...poster, 'stream_id', ...audience, 'academic_year_id', 'uploadpath', 'syllabus_instructions']}
    file="upload_syllabus"
    nothing="null"
    title="SYLLABUS_TITLE_TEXT"
    sending="PLEASE_WAIT_LOADER_SYLLABUS"
    done="SYLLABUS_UPLOADED"
    single={(source) => (iOS || source === 'documents') && showOkAlert(t('ONLY_ONE_SELECT'))}
    unchosen={({ name }) => t(UNCHOSEN[name]!)}
    untitled={() => 'Insert Syllabus Title'}
    empty={() => 'Please Insert Discription or Attachments'}
  />
);

/**
 * Keyed by the name of the choice still open. The lookup asserts that the key exists, so a new
 * choice in the form needs an entry here too. Standing below its user is fine, as it is read only
 * when the callback runs, after the module has loaded.
 */
const UNCHOSEN: Record<
  string,
  'STREAMFIRST' | 'PICKER_SELECT_CLASS' | 'PICKER_SELECT_SECTION' | 'PICKER_SELECT_SUBJECT'
> = {
  stream: 'STREAMFIRST',
  class: 'PICKER_SELECT_CLASS',
  section: 'PICKER_SELECT_SECTION',
  subject: 'PICKER_SELECT_SUBJECT',
};

const choices: ChoiceLists = ownChoices;

const HOMEWORK: StaffItems = {
  path: paths.TeacherViewHomeWork_api,
  choices,
  lines: (row) => [line.subject(row), line.class(row), line.section(row), line.title(row)],
  // The submission date is not on the card, so it is handed on for the item's own screen.
  details: (row) => ({ Date: row.submission_date }),
  impatient: true,
};

const CLASSWORK: StaffItems = {
  path: paths.TeacherViewClassWork_api,
  choices,
  lines: (row) => [line.title(row), line.class(row), line.section(row), line.subject(row)],
};

/**
 * The teacher's full name leads these cards, though the list is asked for by one employee's id.
 */
const NOTES: StaffItems = {
  path: paths.TeacherViewMaterial_api,
  choices,
  lines: (row) => [
    line.fullTeacher(row),
    line.class(row),
    line.section(row),
    line.subject(row),
    ['LISTITEM_TOPICNAME_TEXT', row.title],
  ],
  details: (row) => ({ section: row.SectionRef?.section_name }),
};

/** What a teacher has posted. */
function OwnItemList({ items, title = '' }: { items: StaffItems; title?: string }) {
  const { employee_id } = useWhose();
  return <StaffItemList {...items} header={title} of={{ employee_id }} />;
}

/**
 * Unlike the other views it has no class choices: it asks by employee and institute, ten rows a
 * page, and opens a row through openSyllabus, which puts the instructions in place of the
 * description.
 */
function SyllabusTeacherListScreenV1({ title = '' }: { title?: string }) {
  const { employee_id, institute_id } = useWhose();
  const list = usePagedList(
    (pages) => askItems(paths.TeaViewSyllabus_api, { employee_id, institute_id, pages, pageSize: 10 }),
    undefined,
  );
  return (
    <PagedRows
      list={list}
      renderItem={(row) => (
        <TimelineCard
          date={row.created_at}
          lines={[line.title(row), line.subject(row), line.class(row), line.section(row)]}
          onPress={() => openSyllabus(title, row)}
        />
      )}
    />
  );
}

/**
 * Makes a component, so call it once at module level. Called during a render it would give React a
 * new component type each time, and the tabs would be remounted and lose their state.
 */
const twoTabs = (Upload: () => ReactElement, View: (bag: Bag) => ReactElement, eager?: boolean) => (bag: Bag) => (
  <Tabs
    eager={eager}
    tabs={[
      { title: t('TAB_UPLOAD_TEXT'), render: () => <Upload /> },
      { title: t('TAB_VIEW_TEXT'), render: () => <View {...bag} /> },
    ]}
  />
);

export const HomeworkTeacherTabsScreenV1 = twoTabs(HomeworkUploadScreenV1, ({ title }) => (
  <OwnItemList items={HOMEWORK} title={title} />
));
/**
 * The only pair that sets eager: true everywhere but on iOS, where it is false.
 */
export const ClassworkTeacherTabsScreenV1 = twoTabs(
  ClassworkUploadScreenV1,
  ({ title }) => <OwnItemList items={CLASSWORK} title={title} />,
  !iOS,
);
export const StudyMaterialTeacherTabsScreenV1 = twoTabs(StudyMaterialUploadScreenV1, ({ title }) => (
  <OwnItemList items={NOTES} title={title} />
));
export const SyllabusTeacherTabsScreenV1 = twoTabs(SyllabusUploadScreenV1, SyllabusTeacherListScreenV1);
