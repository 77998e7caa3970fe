/*
 * Previews one visitor's pass, upright and lying, both built from the same record. The record
 * comes whole with the scene's parameters, so nothing is fetched here.
 */
import { useSelector } from 'react-redux';
import type { State } from '@/core/store';
import { CardPreview } from '@/ui/paper/CardPreview';
import { visitorPass } from './pass';
import type { VisitorRecord } from './visitors';

export interface PassBag {
  title: string;
  item: VisitorRecord;
}

/** A visitor's pass, to print. */
export function VisitorPassScreen({ title, item }: PassBag) {
  // Undefined while there is no login data; the pass is then built without the school's name and
  // logo.
  const school = useSelector(({ login_reducer }: State) => login_reducer.loginData?.data.instituteRef);
  return (
    <CardPreview
      title={title}
      id={item.id}
      layouts={[
        { name: 'Portrait', html: visitorPass(item, school, false) },
        { name: 'Landscape', html: visitorPass(item, school, true), size: { width: 842, height: 595 } },
      ]}
    />
  );
}
