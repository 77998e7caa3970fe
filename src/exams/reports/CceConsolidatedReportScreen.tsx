/*
 * Gathers the choices of stream, class and assessment and, on submit, sends four requests side by
 * side. ReportPage gets the choices, the submit handler and the busy state, which lasts until the
 * four have settled or one has thrown.
 */
import { useBusy } from '@/core/saving';
import { send } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { ReportPage } from '@/ui/ReportPage';
import { selectors } from './selectors';

/** Asks for everything that the consolidated report of an assessment will be made of. No door leads here at present. */
export function CceConsolidatedReportScreen() {
  const whose = useWhose();
  const choices = useChoices(selectors.cceConsolidated, whose);
  const [asking, run] = useBusy();
  const { class_id = '', stream_id = '', assessment = '' } = choices.filter;
  const { institute_id } = whose;
  const ofClass = { class_id, department_id: stream_id, institute_id };
  // Each key is the end of a path, so the slash in 'fetchAll/' is part of the address. That
  // request takes the stream as stream_id, the others as department_id.
  const questions = {
    getAssessmentGroup: { ...ofClass, cce_criteria: assessment },
    getStudents: ofClass,
    'fetchAll/': { class_id, institute_id, grade_for: 'Individual', stream_id },
    getSubjects: ofClass,
  };
  const submit = () =>
    run(() =>
      Promise.all(
        Object.entries(questions).map(([name, form]) =>
          send({ path: `api/reportcenter/${name}`, base: 'API_BASE_LOCAL_URL', form }),
        ),
      ),
    );
  return <ReportPage choices={choices} asking={asking} onSubmit={submit} />;
}
