import type { AcademicDetailParams } from '@/academics/posts/AcademicItemDetailScreen';
import { type ChoiceLists, NO_FILTER } from '@/core/choices';
import type { Fields } from '@/core/server';
import { usePagedList } from '@/core/usePagedList';
import { FilteredList } from '@/ui/FilteredList';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { t } from '../texts';
import { FilterLevels } from '../ui/FilterLevels';
import { narrowed } from './choices';
import { askItems, type OlderItem, openItem } from './items';

/** How long the usual question may take where it isn't to take for ever. */
const PATIENCE = 15_000;

export interface StaffItems {
  path: string;
  choices: ChoiceLists;
  lines: (row: OlderItem) => CardLine[];
  /** What the item's own screen is told beside what every item has. */
  details?: (row: OlderItem) => AcademicDetailParams;
  /** Gives up on a question without any choice when no answer comes. */
  impatient?: boolean;
}

interface Props extends StaffItems {
  header: string;
  /** Whose items they are: the first fields of the question. */
  of: Fields;
}

/** What has been posted, for staff, who narrow it down by class and subject. */
export function StaffItemList({ header, of, path, choices, lines, details, impatient }: Props) {
  const list = usePagedList(async (pages, by) => {
    const began = Date.now();
    const timeout = impatient && by.stream_id === undefined ? PATIENCE : undefined;
    const page = await askItems(path, { ...of, pages, pageSize: 10, ...narrowed(by) }, timeout);
    const late = !page.rows && timeout !== undefined && Date.now() - began >= timeout;
    return late ? { ...page, why: t('NET_WRK_TIMEOUT') } : page;
  }, NO_FILTER);
  return (
    <FilteredList
      list={list}
      choices={choices}
      Inside={FilterLevels}
      waiting={t('LOADING_MORE_TEXT')}
      renderItem={(row) => (
        <TimelineCard date={row.created_at} lines={lines(row)} onPress={() => openItem(header, row, details?.(row))} />
      )}
    />
  );
}
