/*
 * Lists what was posted to the student's own class and section, ten rows a page, for whichever
 * path and card the caller gives. With `bySubject` a picker stands above the list, and choosing a
 * subject starts the list again with that id as its filter.
 */
import type { ReactElement } from 'react';
import { SubjectPicker } from '@/academics/posts/ClassItemList';
import type { ChoiceLists } from '@/core/choices';
import type { Id } from '@/core/login';
import { tells } from '@/core/pickList';
import { type Fields, withRows } from '@/core/server';
import { useChoices } from '@/core/useChoices';
import { usePagedList } from '@/core/usePagedList';
import { useWhose } from '@/core/whose';
import { PagedRows } from '@/ui/PagedRows';
import { EndpointPathTable } from '../endpoints';
import { askItems, type OlderItem } from './items';

const subjects: ChoiceLists = {
  subject: {
    path: EndpointPathTable.StudentGetSubject_api,
    form: ['class_id', 'section_id'],
    accepts: withRows,
    tell: tells.all,
  },
};

interface Props {
  path: string;
  /** Offers the subjects of the section, to see one subject alone. */
  bySubject?: boolean;
  /** The fields of the question in an order of its own. */
  order?: (fields: Fields) => Fields;
  /**
   * Draws one row; null draws nothing for it.
   */
  renderItem: (row: OlderItem) => ReactElement | null;
}

/** What has been posted to a student's class. */
export function ClassItemListV1({ path, bySubject, order = (fields) => fields, renderItem }: Props) {
  const whose = useWhose();
  const { class_id, section_id } = whose;
  // Hooks must run on every render, so without `bySubject` the hook gets an empty table instead of
  // being skipped.
  const choices = useChoices(bySubject ? subjects : {}, whose);
  // An empty string stands for all subjects and is sent as undefined.
  const list = usePagedList<OlderItem, Id>(
    (pages, subject) =>
      askItems(path, order({ class_id, section_id, subject_id: subject || undefined, pages, pageSize: 10 })),
    '',
  );
  // The picker is emptied along with the filter, or it would still name a subject while the list
  // shows all.
  const all = () => {
    choices.clear();
    list.start('');
  };
  return (
    <PagedRows
      list={list}
      head={bySubject && <SubjectPicker choices={choices} onChoose={({ subject_id }) => list.start(subject_id)} />}
      renderItem={renderItem}
      onRefresh={bySubject ? all : undefined}
    />
  );
}
