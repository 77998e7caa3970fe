import { allOwnStreams, pickLists } from '@/core/choiceRequests';
import type { ChoiceLists } from '@/core/choices';
import { fullName, type Id } from '@/core/login';
import { type PickList, type Place, tells } from '@/core/pickList';
import { withRows } from '@/core/server';
import type { TextKey } from '@/i18n';

declare module '@/core/pickList' {
  interface Place {
    fees_category_id?: Id;
    fees_head_id?: Id;
  }
}

const quietly = { base: 'API_BASE_LOCAL_URL', accepts: withRows, tell: tells.nothing } as const;

/** Where a graph asks for more than a section, that comes first. */
export type SectionChoices = ChoiceLists<'first' | 'stream' | 'class' | 'section'>;

/** The choices that lead to a section, in any shift. */
export const sectionChoices: SectionChoices = {
  stream: allOwnStreams,
  class: { ...quietly, path: 'api/common/getClassNameUsingStreamId', form: ['institute_id', 'stream_id'] },
  section: { ...quietly, path: pickLists.batches.path, form: ['institute_id', 'class_id'] },
};

/** A list of the whole institute, from which is chosen before the section. */
const ofInstitute = (prompt: TextKey, field: keyof Place, name: string, list: PickList) => ({
  prompt,
  field,
  label: (row: any) => row[name],
  from: { accepts: withRows, tell: tells.nothing, ...list },
});

export const categoryChoices: SectionChoices = {
  first: ofInstitute('FEE_CATAGORY', 'fees_category_id', 'fees_category_name', {
    path: 'api/feescategory/getFeesCategoryWithinInstituteWithoutPaginate',
    form: ['institute_id'],
  }),
  ...sectionChoices,
};

export const feeHeadChoices: SectionChoices = {
  first: ofInstitute('Select_FEE_HEAD', 'fees_head_id', 'fee_head_name', {
    path: 'api/feehead/getFeeheadWithinInstituteWithoutPaginate',
    json: ['institute_id'],
  }),
  ...sectionChoices,
};

/** What a student is called in a graph. */
export const nameOf = (student: { first_name?: string; last_name?: string } | null | undefined) =>
  fullName(student?.first_name, student?.last_name);
