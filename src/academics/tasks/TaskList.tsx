/*
 * Shows tasks page by page and lets the viewer change a status on the card. What differs by role
 * comes from a TaskView: the request, the card's lines, which assignee is the viewer, when the
 * status is locked and where a change goes. The known statuses load apart from the tasks, and a
 * card needs both before its status can be changed. A press opens the details with the status
 * shown at that moment.
 */
import { askPage } from '@/core/pages';
import { save } from '@/core/saving';
import { scenes, useScene } from '@/core/scenes';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { type Permission, usePermissions } from '@/core/usePermissions';
import { useWhose } from '@/core/whose';
import { PagedRows } from '@/ui/PagedRows';
import { Gate } from '@/ui/Tabs';
import { type StatusRecord, TimelineCard } from '@/ui/TimelineCard';
import { sameId, status, type TaskRecord, taskDetails, taskOf } from './tasks';
import { administrator, principal, student, type TaskView, teacher } from './views';

interface Props {
  view: TaskView;
  title: string;
  /**
   * The staff lists leave this out and count as granted; the student's list passes the permission
   * it looked up.
   */
  permission?: Permission;
}

/** The tasks that concern the viewer, each with the viewer's own status. */
function TaskList({ view, title, permission = 'granted' }: Props) {
  const whose = useWhose();
  const { back } = useScene();
  const choices = useChoices({ status }, {});
  const statuses: StatusRecord[] = choices.lists.status ?? [];
  // Asking for a page also retries a status list that failed. Without that, the cards would stay
  // locked, since no status can be chosen from an empty list.
  const list = usePagedList<TaskRecord>((pages) => {
    if (choices.failed) choices.retry();
    return askPage(view.page(whose, pages), { read: taskOf, onRefusal: view.leaves ? back : undefined });
  }, undefined);

  // The viewer's latest pick wins. Otherwise it is the status of the first own row whose id is
  // among the known statuses, so until those have loaded the result is undefined.
  const statusOf = (task: TaskRecord) =>
    task.picked ??
    task.taskdetails.find((row) => view.isOwn(row, whose) && statuses.some(({ id }) => sameId(id, row.StatusRef?.id)))
      ?.StatusRef;

  // Only the viewer's own rows get the new status. It is also kept as picked, because a principal
  // may change a task in which no row is their own, and statusOf would find nothing there.
  const change = async (task: TaskRecord, picked: StatusRecord) => {
    const taskdetails = task.taskdetails.map((row) => (view.isOwn(row, whose) ? { ...row, StatusRef: picked } : row));
    const { path, party } = view.change;
    const json = { status_id: picked.id, ...party(whose), task_no: task.task_no };
    const saved = await list.change(task, { ...task, picked, taskdetails }, () => save({ path, method: 'PUT', json }));
    // Only after a successful save, and only for a view that asks for it, as the teacher's does.
    if (saved && view.reloads) list.start();
  };

  const card = (task: TaskRecord) => {
    // This name is shown and also decides the lock: a student's card locks at 'Closed' and when no
    // own status is found. A card is locked too while its change is under way.
    const now = statusOf(task)?.status_name;
    return (
      <TimelineCard
        date={task.upload_date}
        lines={view.lines(task)}
        status={{
          label: 'LISTITEM_STATUS_TEXT',
          statuses,
          now,
          locked: !statuses.length || list.changing.includes(task) || view.isLocked(task, whose, now),
          onChoose: (picked) => void change(task, picked),
        }}
        onPress={() =>
          scenes.open('academyDetails', {
            ...taskDetails(task),
            header: title,
            status: now,
            Tasks: view.tellsAll ? task.taskdetails : undefined,
          })
        }
      />
    );
  };
  return (
    <Gate
      permission={permission}
      render={() => <PagedRows list={list} order={view.order} threshold={view.threshold} renderItem={card} />}
    />
  );
}

export const TaskPrincipalListScreen = (props: { title: string }) => <TaskList view={principal} {...props} />;
/**
 * The administrator's view is the principal's with one more line, the giver, so a change to the
 * principal's view reaches both.
 */
export const TaskAdminListScreen = (props: { title: string }) => <TaskList view={administrator} {...props} />;
export const TaskTeacherListScreen = (props: { title: string }) => <TaskList view={teacher} {...props} />;

/** A student's tasks, also for a parent. */
export function TaskStudentListScreen({ title }: { title: string }) {
  const permission = usePermissions('TASK_LIST');
  return <TaskList view={student} title={title} permission={permission.of('TASK_LIST_Show')} />;
}
