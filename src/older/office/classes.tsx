/*
 * Lists the classes and the sections of an institute in two tabs that share one kind of card. Both
 * lists ask for numbered pages, but choosing a department switches the class list to another
 * request that answers with all its classes at once. The department picker and the class list are
 * tied together by wrapping the picker's handlers, so that each choice also restarts the list with
 * a new filter. The pick list of departments is exported for other screens.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/core/login';
import { askPage, rowsAlone } from '@/core/pages';
import { type PickList, tells } from '@/core/pickList';
import { recordsIn } from '@/core/records';
import { type Request, withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { type PagedList, usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import type { TextKey } from '@/i18n';
import { Fact, FactCard } from '@/ui/Facts';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { ListBand } from '@/ui/ListBand';
import { PagedRows } from '@/ui/PagedRows';
import { Tabs } from '@/ui/Tabs';
import { EndpointPathTable as paths } from '../endpoints';
import { t } from '../texts';

type Value = string | number | null;

/** How a class is run, or one of its sections. */
interface ClassRecord {
  /** Only of a section. */
  section_name?: string;
  class_name?: string;
  code?: Value;
  total_working_days?: Value;
  minimum_attendance_percentage?: Value;
  /** 1 where attendance is taken daily. */
  attendance_type_id?: unknown;
}

/** What a teacher teaches in, and an employee works for. */
export const departments: PickList = {
  path: paths.PrincipalGetDepartmentForTeacher_api,
  form: ['institute_id'],
  accepts: withRows,
  tell: tells.all,
};

export const ClassSectionTabsScreenV1 = () => (
  <Tabs
    tabs={[
      { title: t('FILTER_CLASS_TEXT'), render: () => <ClassListScreenV1 /> },
      { title: t('FILTER_SECTION_TEXT'), render: () => <SectionListScreenV1 /> },
    ]}
  />
);

/**
 * Builds the request for one page of either kind; page 2 of the classes of institute 7 gives
 * `api/class/getPaginateClassWithinInstitute/2/10/7`.
 */
const pageOf = (kind: 'Class' | 'Section', page: number, institute_id: Id | undefined): Request => ({
  path: `api/class/getPaginate${kind}WithinInstitute/${page}/10/${institute_id}`,
  // The reply is accepted for having its pagination, not for having rows.
  accepts: ({ pagination }) => !!pagination,
});

/** The classes of the institute, page by page, or all of one department. */
function ClassListScreenV1() {
  const whose = useWhose();
  const choices = useChoices({ stream: departments }, whose);
  // The filter decides the route. It starts out empty, which means the classes of the whole
  // institute, and gets a `department_id` through `list.start`.
  const list = usePagedList<ClassRecord, { department_id?: Id }>(async (pages, { department_id }) => {
    if (department_id === undefined) return askPage(pageOf('Class', pages, whose.institute_id));
    const page = await askPage<{ ClassRef?: ClassRecord[] }>({
      path: paths.PrincipalClassSectionDetails_api,
      form: { department_id },
      ...rowsAlone,
    });
    // The classes come nested in the rows of the answer and are flattened into one list: two rows
    // with 3 and 2 classes give 5 cards. A page count of 1 says that nothing follows. An answer
    // without rows is passed on unchanged, so the list still gets whatever else it tells.
    return page.rows
      ? { rows: recordsIn(page.rows).flatMap(({ ClassRef }) => recordsIn(ClassRef)), pageCount: 1 }
      : page;
  }, {});
  // The spread has to come first, so that the two handlers below replace the picker's own.
  const narrowing = {
    ...choices,
    choose: (name: string, row: any) => {
      choices.choose(name, row);
      // The id is taken from the chosen row itself, so the request doesn't depend on the picker
      // having rendered its new choice.
      list.start({ department_id: row.id });
    },
    // With the empty filter the list goes back to the numbered pages of all classes.
    drop: (name: string) => {
      choices.drop(name);
      list.start({});
    },
  };
  return (
    <Cards
      list={list}
      title="LIST_OF_CLASS_TEXT"
      total="Total_Class"
      picker={<CascadePickers choices={narrowing} optional />}
    />
  );
}

function SectionListScreenV1() {
  const { institute_id } = useWhose();
  // The base is named here because `pageOf` sets none; the request for classes goes without one.
  const list = usePagedList<ClassRecord>(
    (pages) => askPage({ base: 'TALVORE_API_LOCAL', ...pageOf('Section', pages, institute_id) }),
    undefined,
  );
  return <Cards list={list} title="LIST_OF_SECTION" total="Total_Section" />;
}

interface Props {
  list: PagedList<ClassRecord>;
  title: TextKey;
  total: TextKey;
  picker?: React.ReactNode;
}

/**
 * One card serves both kinds of row: the line with the section's name appears only where a row has
 * one. The count in the band is that of the rows the list holds at the moment.
 */
const Cards = ({ list, title, total, picker }: Props) => (
  <PagedRows
    list={list}
    head={
      <>
        {picker && <View style={styles.picker}>{picker}</View>}
        <ListBand title={title} total={total} count={list.rows.length} />
      </>
    }
    renderItem={(row) => (
      <FactCard lines={row.section_name ? [['SECTION_NAME_TEXT', row.section_name]] : []}>
        <Fact label={t('CLASS_NAME_TEXT')} value={row.class_name} />
        <Fact label={t('CLASS_CODE_TEXT')} value={row.code} />
        <Fact label={t('WORKING_DAYS_TEXT')} value={row.total_working_days} />
        <Fact label={`${t('MIN_PERCENT_DAYS_TEXT')}(%)`} value={row.minimum_attendance_percentage} />
        <Fact label={t('STUDENT_ATT_TYPE')} value={row.attendance_type_id === 1 ? 'Daily' : ''} />
        <Fact label={t('TOTAL_WORKING_DAYS')} value={row.total_working_days} />
      </FactCard>
    )}
  />
);

const styles = StyleSheet.create({ picker: { paddingHorizontal: 12 } });
