/*
 * Shows the same two people as a table and as a graph, with figures that strain both: a very long
 * name, large amounts and one below 0. What is typed under "Salary Due" is kept here and flows
 * back into the field and into the totals. The graph computes its own values and doesn't follow
 * the typing.
 */
import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { ChartCard } from '@/ui/charts/ChartCard';
import { SeriesChart } from '@/ui/charts/SeriesChart';
import { CellInput, type Column, Table } from '@/ui/Table';
import { TableAndGraph } from '@/ui/TableAndGraph';

/** Six bars for each, one of them below 0. */
const parts = ['Basic', 'Allowance', 'Bonus', 'Paid', 'Deduction', 'Due'];
/**
 * Matched to the parts by position, so there must be a colour for each part.
 */
const colours = ['#00CC71', '#DF5F39', '#6140C6', '#6978C9', '#19A979', '#E8743B'];

/**
 * In the graph a value is the pay times the sum of both positions, except for "Due". For Ana Li,
 * at position 1, "Allowance" at 1 gives 9800 × 2 = 19600.
 */
const staff = [
  { name: 'Bartholomew Featherstonehaugh-Cholmondeley', paid: 41250.5 },
  { name: 'Ana Li', paid: 9800 },
];

/** Eight columns, as many as any table has, and one of them to type in. */
export function Salaries() {
  // By name, and as typed, so that a half-written number stays as it is.
  const [due, setDue] = useState<Record<string, string>>({});
  const columns: Column<(typeof staff)[number]>[] = [
    { title: 'No', width: 50, cell: (_, at) => at + 1 },
    { title: 'Employee', width: 120, stays: true, cell: ({ name }) => name },
    { title: 'Department', width: 100, cell: () => 'Middle School' },
    { title: 'Designation', width: 100, cell: () => undefined },
    { title: 'Status', width: 100, cell: () => 'Not Paid' },
    { title: 'Total Deduction', width: 100, amount: true, cell: () => 0 },
    { title: 'Salary Paid', width: 100, amount: true, cell: ({ paid }) => paid },
    {
      title: 'Salary Due',
      width: 100,
      cell: ({ name }) => (
        <CellInput
          label={`Salary Due, ${name}`}
          value={due[name] ?? ''}
          onChangeText={(text) => setDue({ ...due, [name]: text })}
        />
      ),
    },
  ];
  // An emptied field counts as 0, but text that is no number makes the whole sum NaN.
  const sum = Object.values(due).reduce((all, one) => all + Number(one), 0);
  return (
    <ScrollView>
      <TableAndGraph
        table={<Table columns={columns} rows={staff} totals={['', 'Total', '', '', '', 0, 51050.5, sum]} />}
        graph={
          <ChartCard title="Salary Register">
            <SeriesChart
              caption="Amount"
              axis="Employee"
              series={parts.map((name, at) => ({
                name,
                colour: colours[at]!,
                points: staff.map((one, of) => ({
                  label: one.name,
                  value: at === 5 ? -1250 / 3 : one.paid * (at + of),
                })),
              }))}
            />
          </ChartCard>
        }
      />
      <Text>Two people</Text>
    </ScrollView>
  );
}
