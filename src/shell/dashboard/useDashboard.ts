import { useEffect, useState } from 'react';
import { askCalendar } from '@/core/calendar';
import { chosenChild, type SiblingRecord } from '@/core/child';
import { academicYearOf, type Id, readLogin } from '@/core/login';
import { saves } from '@/core/saving';
import { useScene } from '@/core/scenes';
import { leaveApp } from '@/platform/back';
import { deviceKeys } from '@/platform/deviceKeys';
import { useBack } from '@/ui/useBack';
import { useFreshBehind } from '@/ui/useFresh';
import { checkPermission, listenForMessages } from '../push';
import { CheckUpdate, syncScripts } from '../updates';
import { type DashboardFields, fieldsOf, fieldsOfChild, noFields } from './fields';
import { askBadge, askChildren } from './requests';

/** What the dashboard knows and does while it lives: from one sign-in, or one change of language, to the next. */
export function useDashboard() {
  const scene = useScene();
  const [fields, setFields] = useState(noFields);
  /** Covers the dashboard until the school's picture is there, or the first word from the server, whatever that is. */
  const [loading, setLoading] = useState(true);
  const [BadgeCount, setBadgeCount] = useState(0);
  const [Siblings, setSiblings] = useState<SiblingRecord[]>([]);
  /** Why no child of a parent is known. */
  const [childless, setChildless] = useState('');
  const [storePage, setStorePage] = useState<string | null>(null);

  const ChangeSibling = (child: SiblingRecord) => {
    setLoading(true);
    chosenChild.set(child);
    void deviceKeys.write('sibling', JSON.stringify(child));
    setFields((old) => ({ ...old, ...fieldsOfChild(child) }));
    setTimeout(() => setLoading(false), 2000);
  };

  /** Asks until there is an answer: as long as no child is known, no tile has anybody to be about. */
  const getStudentFromParentID = async (parentid: Id, institute_id?: Id, academic_id?: Id) => {
    chosenChild.set(null);
    void deviceKeys.remove('sibling');
    while (scene.isOpen()) {
      const children = await askChildren(parentid, institute_id, academic_id);
      if (!scene.isOpen()) return;
      setLoading(false);
      if (children) {
        setSiblings(children);
        setChildless(children.length ? '' : 'No student is registered for your account.');
        return children[0] && ChangeSibling(children[0]);
      }
      setChildless('Your children could not be loaded. Trying again …');
      await new Promise((later) => setTimeout(later, 5000));
    }
  };

  const getDashBoardData = async () => {
    const before = saves.kept.current();
    const CalendarData = await askCalendar().catch(() => undefined);
    // Entries that were asked for before a save may lack it.
    if (saves.kept.current() === before) setFields((old) => ({ ...old, CalendarData }));
    setLoading(false);
  };

  const getNotifications = async (user: DashboardFields) => {
    const count = await askBadge(user);
    if (count !== null) setBadgeCount(count);
    setLoading(false);
  };

  /** Who is signed in, and what the server keeps for them. */
  const getStoredData = async () => {
    const user = (await readLogin())?.data;
    if (!user?.userRoles) return setLoading(false);
    const known = fieldsOf(user);
    setFields(known);
    if (known.role === 'SCH_PARENT') {
      void getStudentFromParentID(user.id, known.instituteID, academicYearOf(user));
    } else {
      if (known.role === 'SCH_ADMIN') void getDashBoardData();
      void getNotifications(known);
    }
    return user.id;
  };

  useBack(true, leaveApp);
  // What was saved may be an event: without these entries the calendar asks for its own.
  useFreshBehind(() => setFields((old) => ({ ...old, CalendarData: undefined })));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the steps of a start, in their order, once for each dashboard
  useEffect(() => {
    const stored = getStoredData();
    void CheckUpdate().then(setStorePage);
    let open = true;
    let stopMessages = () => {};
    void stored.then((userID) => {
      if (userID === undefined || !open) return;
      void checkPermission(userID);
      stopMessages = listenForMessages(userID);
    });
    void syncScripts();
    return () => {
      open = false;
      stopMessages();
    };
  }, []);

  return {
    fields,
    loading,
    /** The school's picture is there, or won't come. */
    pictureDone: () => setLoading(false),
    BadgeCount,
    Siblings,
    childless,
    /** A parent's children are being asked for: without one, the tiles could only refuse. */
    awaitsChildren: fields.role === 'SCH_PARENT' && !Siblings.length && !childless,
    ChangeSibling,
    storePage,
    putOffUpdate: () => setStorePage(null),
  };
}
