import type { AcademicDetailParams } from '@/academics/posts/AcademicItemDetailScreen';
import type { ChoiceLists } from '@/core/choices';
import type { Fields } from '@/core/server';
import { NO_FILTER } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { FilteredList } from '@/ui/FilteredList';
import { type CardLine, TimelineCard } from '@/ui/TimelineCard';
import { t } from '../texts';
import { FilterLevels } from '../ui/FilterLevels';
import { narrowed } from './choices';
import { askItems, type OlderItem, openItem } from './items';

/** How many milliseconds an `impatient` list waits for an answer while nothing narrows it. */
const PATIENCE = 15_000;

export interface StaffItems {
  path: string;
  choices: ChoiceLists;
  lines: (row: OlderItem) => CardLine[];
  /** What the item's own screen is told beside what every item has. */
  details?: (row: OlderItem) => AcademicDetailParams;
  /** Gives up sooner on a question without any choice. */
  impatient?: boolean;
}

interface Props extends StaffItems {
  header: string;
  /** Whose items they are: the first fields of the question. */
  of: Fields;
}

/** What has been posted, for staff, who narrow it down by class and subject. */
export function StaffItemList({ header, of, path, choices, lines, details, impatient }: Props) {
  const list = usePagedList((pages, by) => {
    const timeout = impatient && by.stream_id === undefined ? PATIENCE : undefined;
    return askItems(path, { ...of, pages, pageSize: 10, ...narrowed(by) }, timeout);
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
