import { useSelector } from 'react-redux';
import { keepDocument } from '@/core/keepDocument';
import { useBusy } from '@/core/saving';
import type { SceneParams } from '@/core/scenes';
import type { State } from '@/core/store';
import { savePdf } from '@/platform/printing';
import { WebPage } from '@/platform/WebPage';
import { paper } from '@/ui/paper/paper';
import { loader } from '@/ui/status';
import { useTitleBar } from '@/ui/TitleBar';
import { challan } from './challan';
import { documentName } from './documentName';
import { payslip } from './payslip';

/** A payslip or a fee challan, to read and to keep as a PDF file. */
export default function PdfViewScreen(bag: SceneParams['viewpdf']) {
  const school = useSelector(({ login_reducer }: State) => login_reducer.loginData?.data.instituteRef);
  const [busy, run] = useBusy();
  const [name, body] =
    bag.idforPdf === 2
      ? [documentName('FEECHALLAN', bag.recieptNumber), challan(bag, school)]
      : [
          documentName('PAYSLIP', bag.employeecode, bag.payslipDate),
          payslip({
            ...bag,
            NameofSchool: bag.NameofSchool || school?.name,
            schoolimage: bag.schoolimage || school?.logo,
          }),
        ];
  const html = paper(bag.title, body);
  const save = () => run(() => keepDocument(() => savePdf(html, name)));
  useTitleBar({ right: [{ label: 'Save document', icon: 'paperclip', onPress: save }] });
  return (
    <>
      <WebPage title={bag.title} html={html} />
      {loader(busy)}
    </>
  );
}
