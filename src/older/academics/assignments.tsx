/*
 * Lets a teacher set assignments in one tab and look through those already set in the other. Both
 * tabs only configure shared parts: `UploadForm` gets the order of the request's parts, a due date
 * and a weight, and `StaffItemList` gets the path, the choices that narrow it and the lines of a
 * card.
 */
import { useWhose } from '@/core/whose';
import { SavedTabs } from '@/ui/UploadViewTabs';
import type { TileLaunchParams } from '../dashboard/launchParams';
import { EndpointPathTable as paths } from '../endpoints';
import { t } from '../texts';
import { ownChoices } from './choices';
import { line } from './items';
import { StaffItemList } from './StaffItemList';
import { UploadForm } from './UploadForm';

/** A teacher sets an assignment for one class and subject. */
export const AssignmentUploadScreenV1 = () => (
  <UploadForm
    path={paths.TeacherUploadAssignment_api}
    folder="assignment_attachment"
    parts={[
      ...(['employee_id', 'institute_id', 'title', 'department_id', 'class_id', 'section_id', 'subject_id'] as const),
      ...(['uploadpath', 'description', 'academic_year_id', 'weightage', 'submission_date'] as const),
    ]}
    nothing="null"
    title="ASSIGNMENT_TITLE_TEXT"
    sending="PLEASEWAIT_LOADER_ASSIGNMENT"
    done="ASSIGNMENT_UPLOADED"
    dated
    weighted
    untitled={() => t('INSERT_TITLE_ASSIGNMENT')}
  />
);

/**
 * The title may be missing from the launch parameters; it then becomes an empty header on the item
 * that a card opens.
 */
export function AssignmentTeacherTabsScreenV1({ title = '' }: Partial<TileLaunchParams>) {
  // This id is the first field of the list's question, ahead of page and filter.
  const { employee_id } = useWhose();
  return (
    <SavedTabs
      upload={() => <AssignmentUploadScreenV1 />}
      view={() => (
        <StaffItemList
          header={title}
          of={{ employee_id }}
          path={paths.TeacherViewAssignment_api}
          choices={ownChoices}
          lines={(row) => [['ASSIGNMENT_TITLE_TEXT', row.title], line.subject(row), line.section(row), line.class(row)]}
          details={(row) => ({ Date: row.submission_date })}
        />
      )}
    />
  );
}
