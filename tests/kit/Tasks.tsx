/*
 * Shows a paged list against a server made up on the spot. Pages come from a function that knows
 * two of them, three tasks each, and reports the end only by an empty third. Choosing a status
 * changes the row through the list while a timer plays the server's answer, and pressing a card
 * removes it.
 */
import { Text } from 'react-native';
import { type Page, usePagedList } from '@/core/usePagedList';
import { PagedRows } from '@/ui/PagedRows';
import { TimelineCard } from '@/ui/TimelineCard';

interface Task {
  task_no: number;
  status: string;
}

/**
 * The id is the position: 0 for "Open", 1 for "Waiting", 2 for "Closed".
 */
const statuses = ['Open', 'Waiting', 'Closed'].map((status_name, id) => ({ id, status_name }));

/** Two pages that nobody has counted, each with its last task first. */
const page = async (n: number): Promise<Page<Task>> => ({
  rows: n > 2 ? [] : [3, 2, 1].map((at) => ({ task_no: n * 3 - 3 + at, status: 'Open' })),
  pageCount: n > 2 ? 0 : Number.POSITIVE_INFINITY,
});

/** A list whose rows change and leave where they stand. Its server lets no task wait. */
export function Tasks() {
  const list = usePagedList(page, undefined);
  // Answers after a second, with null for a refusal and an object for consent.
  const ask = (status: string) =>
    new Promise<object | null>((done) => setTimeout(done, 1000, status === 'Waiting' ? null : {}));
  return (
    <PagedRows
      list={list}
      showMore
      order={(rows) => [...rows].sort((one, other) => one.task_no - other.task_no)}
      head={<Text>{`${list.rows.length} tasks`}</Text>}
      renderItem={(task) => (
        <TimelineCard
          date="2026-03-04"
          lines={[['TASK_NAME_TEXT', `Task ${task.task_no}`]]}
          status={{
            label: 'LISTITEM_STATUS_TEXT',
            statuses,
            now: task.status,
            // The list gets a changed copy of the task, and a function that asks the server
            // whether it may stay.
            onChoose: ({ status_name: status }) => list.change(task, { ...task, status }, () => ask(status)),
          }}
          onPress={() => list.remove(task)}
        />
      )}
    />
  );
}
