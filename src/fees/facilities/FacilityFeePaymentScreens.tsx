/*
 * Loads the institute first and renders the fee form only with the result, because the form sets
 * its account from the institute on its first render and wouldn't take up one that came later.
 */
import { useWhose } from '@/core/whose';
import { Loaded } from '@/ui/Loaded';
import { fetchInstitute } from '../gateway/institute';
import { FacilityFeeForm } from './FacilityFeeForm';
import { type Facility, hostel, transport } from './facilities';

function FacilityFeePayment({ facility }: { facility: Facility }) {
  const { institute_id } = useWhose();
  return (
    <Loaded
      load={() => fetchInstitute(institute_id)}
      render={(institute) => <FacilityFeeForm facility={facility} institute={institute} />}
    />
  );
}

export const TransportFeePaymentScreen = () => <FacilityFeePayment facility={transport} />;
export const HostelFeePaymentScreen = () => <FacilityFeePayment facility={hostel} />;
