/*
 * Lists the lines handed over with the scene and opens the pressed one with parameters filled from
 * the stored user and child.
 */
import { useEffect, useState } from 'react';
import { ScrollView } from 'react-native';
import type { SceneParams } from '@/core/scenes';
import { t } from '@/i18n';
import { MenuRow } from '@/ui/MenuRow';
import { type DashboardFields, storedFields } from './dashboard/fields';
import { openFor } from './dashboard/openFor';
import { bagOfLine } from './dashboard/tiles';

/** The screens of the user's role that no tile opens. */
export default function FurtherScreensScreen({ lines }: SceneParams['further']) {
  // Undefined until the stored fields are read; a press before that does nothing.
  const [fields, setFields] = useState<DashboardFields>();
  // The void keeps the promise from being returned, which React would take for a cleanup function.
  useEffect(() => void storedFields().then(setFields), []);
  return (
    <ScrollView>
      {lines.map((line, at) => (
        <MenuRow
          key={at}
          text={t(line.title)}
          onPress={() => fields && openFor(fields, line.opens, bagOfLine(line, fields))}
        />
      ))}
    </ScrollView>
  );
}
