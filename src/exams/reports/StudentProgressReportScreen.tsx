import { useChoices } from '@/core/useChoices';
import { useWhose } from '@/core/whose';
import { CascadePickers } from '@/ui/form/CascadePickers';
import { FormPage } from '@/ui/form/FormPage';
import { selectors } from './selectors';

/** Whose progress is to be read. */
export const StudentProgressReportScreen = () => (
  <FormPage>
    <CascadePickers choices={useChoices(selectors.progress, useWhose())} MandatorySign />
  </FormPage>
);
