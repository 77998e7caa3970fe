/*
 * Lets the user pick a month and, where `lists` offers choices, whose payslip it is, then shows
 * one tile for each payslip found. Month, year and the chosen ids flow through `request` into
 * `useReport`, and `slipsIn` turns the reply into the report. An undefined report shows nothing,
 * an empty list shows the message that there is no slip, and a filled list shows tiles that hand
 * their bag to `onOpen`.
 */
import { useState } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import type { ChoiceLists } from '@/core/choices';
import type { Place } from '@/core/pickList';
import type { Reply, Request } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { useReport } from '@/core/useReport';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { MonthPickers, type SalaryMonth } from '@/ui/MonthPickers';
import { ReportPage } from '@/ui/ReportPage';
import { theme } from '@/ui/theme';
import type { PayslipBag } from './payslips';

interface Props {
  /** Whose payslip it is; without choices, one's own. */
  lists: ChoiceLists;
  years?: string[];
  /**
   * Called at every render, also while month and year are still empty, so it may only build the
   * request and must not have effects of its own.
   */
  request: (by: SalaryMonth & Pick<Place, 'employee_id' | 'department_id'>) => Request;
  /** What the documents of the payslips are handed; nothing where the user has been told already that there is none. */
  slipsIn: (reply: Reply) => PayslipBag[] | undefined;
  onOpen: (slip: PayslipBag) => void;
}

/** Finds the payslips of a month. */
export function PayslipLookup({ lists, years, request, slipsIn, onOpen }: Props) {
  const choices = useChoices(lists, useWhose());
  // Both parts start as empty strings, and `idle` stays true until each is filled and no choice is
  // missing. With the month picked and the year still '', the page is still idle.
  const [month, setMonth] = useState<SalaryMonth>({ month: '', year: '' });
  const { employee_id, department_id } = choices.filter;
  const { report, asking, ask } = useReport(request({ ...month, employee_id, department_id }), slipsIn);
  return (
    <ReportPage
      choices={choices}
      asking={asking}
      idle={!!choices.missing || !month.month || !month.year}
      button="GENRERATE_SLIP"
      onSubmit={ask}
      report={
        report &&
        (report.length ? (
          <View>
            <Text style={styles.band} role="heading">
              Payslips
            </Text>
            <View style={styles.documents}>
              {report.map((slip, at) => (
                <Pressable
                  key={at}
                  role="button"
                  aria-label={`Payslip ${at + 1}`}
                  style={({ pressed }) => [styles.document, pressed && styles.pressed]}
                  onPress={() => onOpen(slip)}
                >
                  <Image source={require('../../../assets/pdf.png')} style={styles.picture} resizeMode="contain" />
                  <Text>{`(${at + 1})`}</Text>
                </Pressable>
              ))}
            </View>
          </View>
        ) : (
          <Text style={styles.none}>{t('NO_SALARY_SLIP')}</Text>
        ))
      }
    >
      <MonthPickers {...month} years={years} onChange={setMonth} />
    </ReportPage>
  );
}

const styles = StyleSheet.create({
  none: { marginTop: 20, color: theme.danger, fontSize: 15, textAlign: 'center' },
  band: { marginTop: 16, padding: 12, backgroundColor: theme.main, color: 'white', fontSize: 15, fontWeight: '600' },
  documents: { flexDirection: 'row', flexWrap: 'wrap' },
  document: { alignItems: 'center', padding: 14, gap: 4 },
  picture: { width: 64, height: 64 },
  pressed: { opacity: 0.6 },
});
