/*
 * Shows two fee reports, collected and pending, under one search form, with a heading for each to
 * switch between them. A search goes to both lists at once, while only the chosen one fills the
 * rows below. Pulling to refresh does nothing until that list has a filter.
 */
import { useState } from 'react';
import type { ChoiceLists } from '@/core/choices';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { FeeSearchForm, feeSearchChoices } from './FeeSearchForm';
import { ReportHeadings } from './ReportHeadings';
import { collection, pending } from './reports';
import { useFeeReport } from './useFeeReport';

const FeeCollectionReportScreen = () => <FeeCollectionReport choices={feeSearchChoices} />;
export default FeeCollectionReportScreen;

/** The fees that have come in and those that are still owed, student by student. */
export function FeeCollectionReport({ choices }: { choices: ChoiceLists }) {
  // Both hooks run on every render, whichever report is chosen, so switching keeps the rows of the
  // other one.
  const reports = [useFeeReport(collection), useFeeReport(pending)] as const;
  const [chosen, setChosen] = useState(0);
  // `chosen` is an index into `reports`, and the headings are mapped from the same array, so their
  // order agrees.
  const { list, lines } = reports[chosen]!;
  return (
    <PagedRows<any>
      list={list}
      onRefresh={() => list.filter && list.start()}
      head={
        <>
          <FeeSearchForm
            lists={choices}
            onSearch={(search) => {
              // Searching both keeps the two counts in the headings about the same students and
              // days.
              for (const report of reports) report.list.search(search);
            }}
          />
          <ReportHeadings
            headings={reports.map((report) => ({ title: report.title, count: report.list.rows.length }))}
            chosen={chosen}
            onChoose={setChosen}
          />
        </>
      }
      renderItem={(row) => <FactCard lines={lines(row)} />}
    />
  );
}
