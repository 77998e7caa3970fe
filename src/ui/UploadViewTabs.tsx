import { Fragment, type ReactElement, useState } from 'react';
import type { BaseAddress } from '@/core/settings';
import { usePermissions } from '@/core/usePermissions';
import { type TextKey, t } from '@/i18n';
import { Tabs } from './Tabs';

interface Props {
  /** The module's keyword: "_Create" behind it opens the form, "_Show" the list. */
  keyword: string;
  base?: BaseAddress;
  titles?: [upload: TextKey, view: TextKey];
  /** The form calls `onSaved` where the other tab is to ask for its list again. */
  upload: (onSaved: () => void) => ReactElement;
  view: () => ReactElement;
}

/** A teacher's two tabs: what is to be posted, and what has been. */
export function UploadViewTabs({ keyword, base, titles = ['TAB_UPLOAD_TEXT', 'TAB_VIEW_TEXT'], upload, view }: Props) {
  const [saved, setSaved] = useState(0);
  const permission = usePermissions(keyword, { base });
  return (
    <Tabs
      tabs={[
        {
          title: t(titles[0]),
          permission: permission.of(`${keyword}_Create`),
          render: () => upload(() => setSaved((times) => times + 1)),
        },
        {
          title: t(titles[1]),
          permission: permission.of(`${keyword}_Show`),
          render: () => <Fragment key={saved}>{view()}</Fragment>,
        },
      ]}
    />
  );
}
