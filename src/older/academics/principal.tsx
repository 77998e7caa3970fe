/*
 * Gives the principal a menu of academic scenes and a pair of tabs with the classwork and homework
 * of the whole institute. The menu passes the institute on as a scene parameter, while the lists
 * take it from useWhose. Both tabs go through InstituteItemList, which joins a fixed description
 * of the list with that institute and a header.
 */
import { AcademicMenu } from '@/administration/institute/AcademicMenuScreen';
import { academicTiles } from '@/administration/institute/academicMenu';
import type { Id } from '@/core/login';
import { useWhose } from '@/core/whose';
import { Tabs } from '@/ui/Tabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { scenes } from '../scenes';
import { t } from '../texts';
import { instituteChoices } from './choices';
import { line } from './items';
import { StaffItemList, type StaffItems } from './StaffItemList';

/** The way to how the institute is laid out, and to what its teachers have posted. */
export const AcademicMenuScreenV1 = ({ Institute_ID }: Partial<TileLaunchParams>) => (
  <AcademicMenu
    tiles={academicTiles.slice(0, 6)}
    onPress={({ name, SCH_PRINCIPAL: [scene] }) =>
      scenes.open(scene as 'acdclasshomework', { title: t(name), InstituteID: Institute_ID })
    }
  />
);

const CLASSWORK: StaffItems = {
  path: paths.PrincipalClassWork_api,
  choices: instituteChoices,
  lines: (row) => [line.title(row), line.class(row), line.section(row), line.subject(row)],
};

/**
 * Cards lead with the subject here, where those of classwork lead with the title.
 */
const HOMEWORK: StaffItems = {
  path: paths.PrincipalHomeWork_api,
  choices: instituteChoices,
  lines: (row) => [line.subject(row), line.class(row), line.section(row), line.title(row)],
  // Adds the submission date to what the item's own screen is told; classwork has no such
  // addition.
  details: (row) => ({ Date: row.submission_date }),
};

/** What all teachers have posted. */
function InstituteItemList({ items, header }: { items: StaffItems; header: string }) {
  const { institute_id } = useWhose();
  return <StaffItemList {...items} header={header} of={{ institute_id }} />;
}

/**
 * The first tab hands its list the scene's title as header, the second the fixed homework text.
 */
export const ClassworkHomeworkPrincipalTabsScreenV1 = ({ title }: { title: string; InstituteID?: Id }) => (
  <Tabs
    tabs={[
      { title: t('ClasswokrHeader'), render: () => <InstituteItemList items={CLASSWORK} header={title} /> },
      { title: t('HomeworkHeader'), render: () => <InstituteItemList items={HOMEWORK} header={t('HomeworkHeader')} /> },
    ]}
  />
);
