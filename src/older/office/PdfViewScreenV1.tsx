/*
 * Draws one of two printable documents from the bag it is given, with the school's details taken
 * from the login kept on the device. That login is read once after the first rendering, and
 * nothing is drawn until the reading has ended.
 */
import { useEffect, useState } from 'react';
import { decimal } from '@/core/amounts';
import { challan, type ReceiptPrintParams } from '@/documents/challan';
import { DocumentPage } from '@/documents/DocumentPage';
import { documentName } from '@/documents/documentName';
import { type PayslipViewParams, payslip } from '@/documents/payslip';
import { type LoginDataV1, readLogin } from '../login';

/** A payslip or a fee challan, under the name of the school. */
export function PdfViewScreenV1(bag: PayslipViewParams | ReceiptPrintParams) {
  // Undefined means that the login is still being read, null that the device keeps none. In the
  // second case the document is drawn without the login's school.
  const [login, setLogin] = useState<LoginDataV1 | null>();
  useEffect(() => void readLogin().then(setLogin), []);
  if (login === undefined) return null;
  const school = login?.data.instituteRef;
  // This check also narrows the bag to the challan's parameters; below it, the bag is a payslip's.
  if (bag.idforPdf === 2)
    return (
      <DocumentPage
        title={bag.title}
        name={documentName('FEECHALLAN', bag.recieptNumber)}
        body={challan(bag, school, decimal)}
      />
    );
  const earned: Parameters<typeof payslip>[1] = [
    ['Basic salary', bag.basicSalaryEarning],
    ['Conveyance', bag.conveyance],
    ['House rent', bag.houserentAllowence],
  ];
  // An empty name or logo in the bag gives way to the login's as well, because `||` passes over
  // empty texts where `??` would keep them.
  return (
    <DocumentPage
      title={bag.title}
      name={documentName('PAYSLIP', bag.employeecode, bag.payslipDate)}
      body={payslip(
        { ...bag, NameofSchool: bag.NameofSchool || school?.name, schoolimage: bag.schoolimage || school?.logo },
        earned,
      )}
    />
  );
}
