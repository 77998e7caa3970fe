/*
 * Describes the tiles of the academic menu as data: label, icon, colour, and for each role the
 * scene to open and the extra values to hand over. A door names its scene first and then keys of
 * AcademicBag, so a tile needs no code of its own. The types tie scenes to known keys and extras
 * to the bag.
 */
import type { Id } from '@/core/login';
import type { SceneKey } from '@/core/scenes';
import type { TextKey } from '@/i18n';
import type { IconName } from '@/ui/Icon';

/** What every tile of the menu hands to its scene; some add more of what the menu itself was given. */
export interface AcademicBag {
  title: string;
  InstituteID?: Id;
  userid?: Id;
  academic_year_id?: Id;
  USER_ROLES_ID?: Id;
  /**
   * The two values are also the property names of the doors in AcademicTile, so a role can be used
   * directly to pick a tile's door.
   */
  role: 'SCH_PRINCIPAL' | 'SCH_ADMIN';
  /**
   * A separate key from InstituteID, differing only in its first letter. This one is an extra that
   * a door has to name.
   */
  instituteID?: Id;
  Departments?: (Id | undefined)[];
  Employee_ID?: Id;
  Institute_type?: string;
  DesignationID?: Id;
  username?: string;
  ServerTimeZone?: string;
}

/**
 * The excluded keys belong to every tile's bag, so a door cannot list them again.
 */
type Extra = Exclude<
  keyof AcademicBag,
  'title' | 'InstituteID' | 'userid' | 'academic_year_id' | 'USER_ROLES_ID' | 'role'
>;
/**
 * The first element is a scene key starting with 'a', or 'lessonacd'; whatever follows is an
 * extra.
 */
type Door = [scene: Extract<SceneKey, `a${string}` | 'lessonacd'>, ...more: Extra[]];

export interface AcademicTile {
  name: TextKey;
  icon: IconName;
  color: string;
  SCH_PRINCIPAL: Door;
  /** Absent on the tiles that only a principal sees. */
  SCH_ADMIN?: Door;
}

/**
 * Spread into the doors below, so a change here alters every tile that uses the list. The
 * principal's assignment door, for instance, ends up with instituteID, Departments, Employee_ID,
 * username and ServerTimeZone.
 */
const institute: Extra[] = ['instituteID', 'Departments', 'Employee_ID'];
const staff: Extra[] = ['Departments', 'Employee_ID'];
const assignments: Extra[] = ['username', 'ServerTimeZone'];

/**
 * The extras are optional in AcademicBag, so the compiler does not notice one left out. The
 * department list reads Departments, and the designation list DesignationID and Institute_type,
 * from what is named here.
 */
export const academicTiles: AcademicTile[] = [
  {
    name: 'STREAM_OR_DEPARTMENT_TEXT',
    icon: 'git-branch',
    color: '#2A7A9C',
    SCH_PRINCIPAL: ['acdstream', 'Departments'],
  },
  {
    name: 'DESIGNATION_TEXT',
    icon: 'award',
    color: '#7B4B94',
    SCH_PRINCIPAL: ['acddesignation', 'Departments', 'Institute_type', 'DesignationID'],
  },
  {
    name: 'CLASS_SECTION_TEXT',
    icon: 'grid',
    color: '#3D8361',
    SCH_PRINCIPAL: ['acdsection', 'instituteID', 'Departments'],
  },
  { name: 'Academic_YEAR_TEXT', icon: 'calendar', color: '#C04E37', SCH_PRINCIPAL: ['acdyear'] },
  { name: 'FINANCIAL_YEAR_TEXT', icon: 'briefcase', color: '#5C6B73', SCH_PRINCIPAL: ['acdfinancial'] },
  {
    name: 'Class_AND_HOMEWORK_TEXT',
    icon: 'edit-3',
    color: '#1F6FB2',
    SCH_PRINCIPAL: ['acdclasshomework', ...institute],
    SCH_ADMIN: ['admClassworkTabs', ...staff],
  },
  {
    name: 'LessonHeader',
    icon: 'map',
    color: '#8A5A44',
    SCH_PRINCIPAL: ['lessonacd', ...institute],
    SCH_ADMIN: ['admLessons', ...staff],
  },
  {
    name: 'SyllabusHeader',
    icon: 'book-open',
    color: '#00798C',
    SCH_PRINCIPAL: ['acdsyllabus', ...institute],
    SCH_ADMIN: ['admSyllabus', ...staff],
  },
  {
    name: 'AssignmentHeader',
    icon: 'clipboard',
    color: '#B5651D',
    SCH_PRINCIPAL: ['acdAssignment', ...institute, ...assignments],
    SCH_ADMIN: ['admAssignments', ...staff, ...assignments],
  },
  {
    name: 'StudyMaterialHeader',
    icon: 'bookmark',
    color: '#A23B72',
    SCH_PRINCIPAL: ['acdNotes', ...institute],
    SCH_ADMIN: ['admNotes', ...staff],
  },
];
