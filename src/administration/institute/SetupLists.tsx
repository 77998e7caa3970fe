/*
 * Builds the read-only lists of how an institute is set up: departments, designations, academic
 * years and financial years. The first three come from setupList, which turns a request, column
 * headings and a row-to-cells function into a screen component; Cells draws both the heading and
 * the rows, so the columns line up. Financial years use fact cards instead, through
 * FinancialYears, which other callers can extend with more lines or another status. Institute ids
 * come from useWhose, while some requests also read the bag the scene was opened with.
 */
import { StyleSheet, Text, View } from 'react-native';
import { askPage, rowsAlone } from '@/core/pages';
import { recordsIn } from '@/core/records';
import type { Request } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { useWhose, type Whose } from '@/core/whose';
import { type TextKey, t } from '@/i18n';
import { type CardLines, FactCard } from '@/ui/Facts';
import { Icon } from '@/ui/Icon';
import { PagedRows } from '@/ui/PagedRows';
import { partingAtSlash } from '@/ui/textWidth';
import { theme } from '@/ui/theme';
import type { AcademicBag } from './academicMenu';

/** The server says 0 for "no", as a number or as text. */
const isZero = (value: unknown) => value === 0 || value === '0';

/** Of a department or stream. */
export const typeOf = (type: unknown) => (isZero(type) ? 'Non Teaching' : 'Teaching');

/**
 * Gives the text and its colour as a pair, which fits both a Cell and the tail of a card line.
 * Only 0 and '0' count as inactive: a status of 1, null or undefined is shown as active.
 */
export const statusOf = ({ status }: { status?: unknown }) =>
  isZero(status) ? ([t('INACTIVE_TEXT'), theme.danger] as const) : ([t('ACTIVE_TEXT'), theme.success] as const);

/** A cell is a text, or a text on its colour. */
type Cell = string | number | null | undefined | readonly [string, string];

/** What tells the lists of how an institute is laid out apart. */
interface Setup<Row, Bag> {
  /**
   * Called for a page with the page number, the user's ids and the scene's bag. A request that is
   * not paged can leave the number unused, as the academic years do.
   */
  request: (pages: number, whose: Whose, bag: Bag) => Request;
  columns: TextKey[];
  /** Its cells stand at the left, each row behind an arrow. */
  pointed?: boolean;
  /**
   * Must return its cells in the order of columns, one for each, since Cells matches headings and
   * values by position alone.
   */
  cells: (row: Row) => Cell[];
  /**
   * Handed to PagedRows to arrange the rows before they are drawn; without it none is passed.
   */
  order?: (rows: Row[]) => Row[];
}

/**
 * Call this at module level, not while rendering. Each call makes a new component type, and React
 * would unmount the old screen and lose its list state whenever the type changed.
 */
export function setupList<Row, Bag extends object = AcademicBag>({
  request,
  columns,
  pointed,
  cells,
  order,
}: Setup<Row, Bag>) {
  return function SetupListScreen(bag: Bag) {
    const whose = useWhose();
    const list = usePagedList((pages) => askPage<Row>(request(pages, whose, bag)), undefined);
    // The heading appears once there are rows. It gets the same pointed flag as the rows, so that
    // its arrow takes up the same space and the columns stay aligned.
    return (
      <PagedRows
        list={list}
        order={order}
        head={
          list.rows.length > 0 && (
            <Cells cells={columns.map((column) => partingAtSlash(t(column)))} pointed={pointed} heading />
          )
        }
        renderItem={(row) => <Cells cells={cells(row)} pointed={pointed} />}
      />
    );
  };
}

/**
 * A cell that is null, undefined or only blanks shows '-', while the number 0 shows '0', because
 * the fallback is applied after the conversion to text. The index serves as key, which is enough
 * as cells keep their positions within a row.
 */
const Cells = ({ cells, pointed, heading }: { cells: Cell[]; pointed?: boolean; heading?: boolean }) => (
  <View style={[styles.row, heading && styles.heading]}>
    {pointed && <Icon name="arrow-right" color={heading ? 'white' : theme.main} />}
    {cells.map((cell, at) => {
      // A plain cell is wrapped into a one-element array, so colour is undefined and no badge is
      // drawn. A pair such as the one from statusOf yields both.
      const [text, colour] = Array.isArray(cell) ? cell : [cell];
      return (
        <View key={at} style={[styles.cell, pointed && styles.left]}>
          <Text style={[styles.text, heading && styles.title, colour && [styles.badge, { backgroundColor: colour }]]}>
            {String(text ?? '').trim() || '-'}
          </Text>
        </View>
      );
    })}
  </View>
);

export const StreamDepartmentListScreen = setupList<{ department_name?: string; department_type?: unknown }>({
  // Departments is read from the bag, not from useWhose, so the menu tile that opens this scene
  // has to hand it over.
  request: (pages, { institute_id }, { Departments }) => ({
    path: 'api/department/getStreamAndDepartmentsWithInstituteWisePrincipal_mobile',
    form: { institute_id, pages, pageSize: 10, department_id: JSON.stringify(Departments) },
  }),
  columns: ['STREAM_OR_DEPARTMENT_HEADER', 'TYPE_TEXT'],
  cells: ({ department_name, department_type }) => [department_name, typeOf(department_type)],
});

export const DesignationListScreen = setupList<{ designation_name?: string }>({
  // DesignationID and Institute_type also come from the bag and are renamed to the form's keys.
  request: (pages, { institute_id }, { DesignationID, Institute_type }) => ({
    path: 'api/designation/getDesignationWithInstituteWisePrincipal',
    form: { institute_id, designation_id: DesignationID, institute_type: Institute_type, pages, pageSize: 10 },
  }),
  columns: ['DESIGNATION_NAME_HEADER'],
  pointed: true,
  cells: ({ designation_name }) => [designation_name],
});

export interface AcademicYear {
  start_year?: string | number;
  end_year?: string | number;
  status?: unknown;
}

export const AcademicYearListScreen = setupList<AcademicYear>({
  request: (_, { institute_id }) => ({
    path: 'api/academicyeardetail/AcademicYearDetails',
    form: { institute_id },
    ...rowsAlone,
  }),
  columns: ['START_YEAR_HEADER', 'END_YEAR_HEADER', 'STATUS_HEADER'],
  cells: (row) => [row.start_year, row.end_year, statusOf(row)],
  // Sorts by the numeric start year, oldest first: '2021' against 2019 gives 2, so 2019 comes
  // before it. toSorted returns a new array and leaves the list's own rows in their order.
  order: (years) => recordsIn(years).toSorted((one, other) => Number(one.start_year) - Number(other.start_year)),
});

export interface FinancialYear {
  start_date?: string;
  end_date?: string;
  status?: unknown;
}

/**
 * Takes no props: the institute comes from useWhose inside FinancialYears.
 */
export const FinancialYearListScreen = () => <FinancialYears path="api/financialyeardetail/FinancialYear" />;

interface Years<Row> {
  path: string;
  /** What else there is to say of a year. */
  also?: (year: Row) => CardLines;
  /**
   * Replaces statusOf where a list words its status differently; it must return the same kind of
   * text and colour pair.
   */
  status?: typeof statusOf;
}

/**
 * The extra lines stand between the end date and the status. The status pair is spread behind its
 * label, so a status of 0 gives the label, the inactive text and the danger colour as one line.
 */
export function FinancialYears<Row extends FinancialYear>({ path, also, status = statusOf }: Years<Row>) {
  const { institute_id } = useWhose();
  const list = usePagedList(() => askPage<Row>({ path, form: { institute_id }, ...rowsAlone }), undefined);
  return (
    <PagedRows
      list={list}
      renderItem={(year) => (
        <FactCard
          lines={[
            ['START_DATE_TEXT', year.start_date],
            ['END_DATE_TEXT', year.end_date],
            ...(also?.(year) ?? []),
            ['STATUS_HEADER', ...status(year)],
          ]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.card,
  },
  heading: { backgroundColor: theme.main },
  cell: { flex: 1, alignItems: 'center' },
  left: { alignItems: 'flex-start' },
  text: { color: theme.text, fontSize: 14, textAlign: 'center' },
  title: { color: 'white', fontWeight: '600' },
  badge: { paddingHorizontal: 12, paddingVertical: 5, borderRadius: 4, color: 'white', fontWeight: '600' },
});
