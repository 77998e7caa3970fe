import type { ReactElement } from 'react';
import type { BaseAddress } from '@/core/settings';
import { type Permission, usePermissions } from '@/core/usePermissions';
import { type TextKey, t } from '@/i18n';
import { type Tab, Tabs } from './Tabs';

interface TabsProps {
  titles?: [upload: TextKey, view: TextKey];
  may?: [upload?: Permission, view?: Permission];
  /** The list stands before the form. */
  viewFirst?: boolean;
  upload: () => ReactElement;
  view: () => ReactElement;
}

/** A form, and the list of what has been entered in it. */
export function SavedTabs({
  titles = ['TAB_UPLOAD_TEXT', 'TAB_VIEW_TEXT'],
  may = [],
  viewFirst,
  upload,
  view,
}: TabsProps) {
  const tabs: Tab[] = [
    { title: t(titles[0]), permission: may[0], render: upload },
    { title: t(titles[1]), permission: may[1], render: view },
  ];
  return <Tabs tabs={viewFirst ? tabs.toReversed() : tabs} />;
}

interface Props extends Omit<TabsProps, 'may'> {
  /** The module's keyword: "_Create" behind it opens the form, "_Show" the list. */
  keyword: string;
  base?: BaseAddress;
}

/** A teacher's two tabs: what is to be posted, and what has been. */
export function UploadViewTabs({ keyword, base, ...tabs }: Props) {
  const permission = usePermissions(keyword, { base });
  return <SavedTabs {...tabs} may={[permission.of(`${keyword}_Create`), permission.of(`${keyword}_Show`)]} />;
}
