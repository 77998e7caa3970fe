import { useState } from 'react';
import type { Id } from '@/core/login';
import { recordsIn, same } from '@/core/records';
import type { SceneParams } from '@/core/scenes';
import type { Request } from '@/core/server';
import { dayCalled, slotsOf, type TimetableDayRecord, weekdayOf } from '@/core/timetable';
import { usePagedList } from '@/core/usePagedList';
import { useToday } from '@/core/useToday';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { RetryNotice } from '@/ui/SceneNotice';
import { loader } from '@/ui/status';
import { LectureSlotTable, TimetableDayPicker } from './DayTable';
import { askFound, type TimetableRecord, timetableOfSection, timetablesOfTeacher, VIEWER } from './timetables';

/** A timetable day by day. A teacher's is asked for anew, and a student always reads that of the own section. */
export function TimetableViewScreen({ types, id, Data }: SceneParams['timeTableView']) {
  const whose = useWhose();
  if (types === VIEWER.teacher) return <AskedDays request={timetablesOfTeacher(whose, { ...whose, id })} id={id} />;
  if (types === VIEWER.student) return <AskedDays request={timetableOfSection(whose)} />;
  return <Days days={Data} none={!Data?.length} />;
}

/** The earlier view. It knows no optional subjects, and doesn't show that it waits. */
export function TimetableDayScreen({ types, Data }: SceneParams['timetable']) {
  const whose = useWhose();
  if (types === VIEWER.student) return <AskedDays request={timetableOfSection(whose)} earlier />;
  return <Days days={Data} none={!Data?.length} earlier />;
}

interface Asked {
  request: Request;
  /** Cells without a text stay empty, and the head stands there before a day is chosen. */
  plain?: boolean;
  /** Which of the timetables that come is wanted, where there can be several. */
  id?: Id;
  earlier?: boolean;
}

/** Asks for a timetable, and shows it day by day. */
export function AskedDays({ request, id, earlier, plain }: Asked) {
  const list = usePagedList(() => askFound<TimetableRecord>(request), undefined);
  // An empty page would look like a free day.
  if (list.failed) return <RetryNotice why={list.failed.why} again={list.again} />;
  const timetable = list.rows.find((one) => id === undefined || same(one.id, id));
  const days = timetable?.view_subject_teacher;
  const none = timetable ? !days?.length : list.read > 0 && !list.rows.length;
  return (
    <>
      <Days days={days} none={none} earlier={earlier} plain={plain} />
      {loader(!earlier && list.asking > 0)}
    </>
  );
}

interface DaysProps {
  /** As the server sent them. */
  days?: TimetableDayRecord[] | null;
  /** There is no timetable. */
  none: boolean;
  earlier?: boolean;
  plain?: boolean;
}

/** Opens on today. */
function Days({ days: sent, none, earlier, plain }: DaysProps) {
  const days: TimetableDayRecord[] = recordsIn(sent);
  const today = weekdayOf(useToday());
  const [picked, setPicked] = useState<TimetableDayRecord>();
  const shown = picked ?? dayCalled(today, days);
  return (
    <>
      <TimetableDayPicker days={days} shown={shown} today={today} onPick={setPicked} />
      <LectureSlotTable slots={slotsOf(shown)} Message={none ? t('NO_DATA') : ''} optional={!earlier} plain={plain} />
    </>
  );
}
