import type { ReactElement } from 'react';
import type { BaseAddress } from '@/core/settings';
import { usePermissions } from '@/core/usePermissions';
import { t } from '@/i18n';
import { Tabs } from './Tabs';

interface Props {
  /** The module's keyword: "_Create" behind it opens the form, "_Show" the list. */
  keyword: string;
  base?: BaseAddress;
  upload: () => ReactElement;
  view: () => ReactElement;
}

/** A teacher's two tabs: what is to be posted, and what has been. */
export function UploadViewTabs({ keyword, base, upload, view }: Props) {
  const permission = usePermissions(keyword, { base });
  return (
    <Tabs
      tabs={[
        { title: t('TAB_UPLOAD_TEXT'), permission: permission.of(`${keyword}_Create`), render: upload },
        { title: t('TAB_VIEW_TEXT'), permission: permission.of(`${keyword}_Show`), render: view },
      ]}
    />
  );
}
