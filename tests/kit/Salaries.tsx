import { useState } from 'react';
import { ScrollView, Text } from 'react-native';
import { CellInput, type Column, Table } from '@/ui/Table';

const staff = [
  { name: 'Bartholomew Featherstonehaugh-Cholmondeley', paid: 41250.5 },
  { name: 'Ana Li', paid: 9800 },
];

/** Eight columns, as many as any table has, and one of them to type in. */
export function Salaries() {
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
  const sum = Object.values(due).reduce((all, one) => all + Number(one), 0);
  return (
    <ScrollView>
      <Table columns={columns} rows={staff} totals={['', 'Total', '', '', '', 0, 51050.5, sum]} />
      <Text>Two people</Text>
    </ScrollView>
  );
}
