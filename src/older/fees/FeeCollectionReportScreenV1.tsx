import type { ChoiceLists } from '@/core/choices';
import { FeeCollectionReport } from '@/fees/report/FeeCollectionReportScreen';
import { feeSearchChoices } from '@/fees/report/FeeSearchForm';
import { EndpointPathTable as paths } from '../endpoints';

/** The same choices, from the earlier interface. */
const choices: ChoiceLists = {
  ...feeSearchChoices,
  stream: { ...feeSearchChoices.stream, path: paths.PrincipalGetDepartmentForTeacher_api },
  class: { ...feeSearchChoices.class, path: paths.getClasWithStreamID_api },
  section: {
    ...feeSearchChoices.section,
    from: { ...feeSearchChoices.section.from, path: paths.getSectionWithClass_api },
  },
  student: { ...feeSearchChoices.student, path: paths.GetStudentListCompose_api },
};

/** The fees that have come in and those that are still owed. */
export const FeeCollectionReportScreenV1 = () => <FeeCollectionReport choices={choices} />;
