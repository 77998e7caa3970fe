/*
 * Turns the scene's bag into the HTML body and file name of one of two documents, and leaves
 * showing and saving to `DocumentPage`.
 */
import { useSelector } from 'react-redux';
import type { SceneParams } from '@/core/scenes';
import type { State } from '@/core/store';
import { challan } from './challan';
import { DocumentPage } from './DocumentPage';
import { documentName } from './documentName';
import { payslip } from './payslip';

/** A payslip or a fee challan. */
export default function PdfViewScreen(bag: SceneParams['viewpdf']) {
  const school = useSelector(({ login_reducer }: State) => login_reducer.loginData?.data.instituteRef);
  // The number 2 also narrows the bag's type to a challan's. A payslip's own school name and logo
  // go first; the signed-in school fills in where they are missing or empty.
  return bag.idforPdf === 2 ? (
    <DocumentPage title={bag.title} name={documentName('FEECHALLAN', bag.recieptNumber)} body={challan(bag, school)} />
  ) : (
    <DocumentPage
      title={bag.title}
      name={documentName('PAYSLIP', bag.employeecode, bag.payslipDate)}
      body={payslip({
        ...bag,
        NameofSchool: bag.NameofSchool || school?.name,
        schoolimage: bag.schoolimage || school?.logo,
      })}
    />
  );
}
