import { useState } from 'react';
import { FactCard } from '@/ui/Facts';
import { PagedRows } from '@/ui/PagedRows';
import { FeeSearchForm } from './FeeSearchForm';
import { ReportHeadings } from './ReportHeadings';
import { collection, pending } from './reports';
import { useFeeReport } from './useFeeReport';

/** The fees that have come in and those that are still owed, student by student. */
export default function FeeCollectionReportScreen() {
  const reports = [useFeeReport(collection), useFeeReport(pending)] as const;
  const [chosen, setChosen] = useState(0);
  const { list, lines } = reports[chosen]!;
  return (
    <PagedRows<any>
      list={list}
      onRefresh={() => list.filter && list.start()}
      head={
        <>
          <FeeSearchForm
            onSearch={(search) => {
              for (const report of reports) report.list.start(search);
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
