import { FormPage } from '@/ui/form/FormPage';
import { useTitleBar } from '@/ui/TitleBar';
import { AssignmentCards } from './AssignmentCards';
import type { AssignmentDetailParams } from './assignments';
import { HandIn } from './HandIn';
import { Marking } from './Marking';

/** One assignment. Its students hand in here, staff see what has come and give marks, anybody else reads. */
export default function AssignmentDetailScreen(assignment: AssignmentDetailParams) {
  useTitleBar({ title: assignment.header });
  switch (assignment.role) {
    case 'SCH_STUDENT':
      return <HandIn {...assignment} />;
    case 'SCH_TEACHER':
    case 'SCH_PRINCIPAL':
    case 'SCH_ADMIN':
      return <Marking {...assignment} />;
    default:
      return (
        <FormPage>
          <AssignmentCards assignment={assignment} />
        </FormPage>
      );
  }
}
