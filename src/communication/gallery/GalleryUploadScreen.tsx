/*
 * One form with two modes: it sends photographs to an existing album, or makes a new album. The
 * albums come from the caller as a shared list, which this form starts over after adding one, so
 * other views of that list follow. Title, chosen album and photographs are all held here, above
 * the mode switch, and therefore survive a change of mode.
 */
import { useState } from 'react';
import { ErrorAlert, showOkAlert } from '@/core/alerts';
import type { Id } from '@/core/login';
import { recordsIn } from '@/core/records';
import { firstFailing, save, useBusy } from '@/core/saving';
import { useAttachments } from '@/core/useAttachments';
import { useWhose } from '@/core/whose';
import { t } from '@/i18n';
import { AttachmentPreviewStrip, ButtonBar } from '@/ui/form/Attachments';
import { FormDropdown } from '@/ui/form/Dropdown';
import { FormPage } from '@/ui/form/FormPage';
import { FormTextInput } from '@/ui/form/FormTextInput';
import { ModeChips } from '@/ui/form/ModeChips';
import { Retry } from '@/ui/PagedRows';
import type { Categories, GalleryCategoryRecord } from './categories';

const PATHS = { category: 'api/gallerycategory/addCategory', photos: 'api/gallery/UploadGallery' };

interface Props {
  categories: Categories;
  /**
   * Lets another screen use the same form with its own addresses; both have to be given together.
   */
  paths?: { category: string; photos: string };
  /** Says that something was saved, where the form then keeps what was entered. */
  tell?: (text: string) => void;
}

/** Puts photographs into an album, or makes a new album. */
export function GalleryUploadScreen({ categories, paths = PATHS, tell }: Props) {
  const { institute_id, user_id } = useWhose();
  const [makesNew, setMakesNew] = useState(false);
  // Only the id is remembered. The album itself is looked up in the present rows on each render,
  // so a choice whose album is no longer among them counts as none.
  const [chosen, setChosen] = useState<Id>();
  const [category_title, setTitle] = useState('');
  const photos = useAttachments({ quality: 0.5 });
  const [busy, run] = useBusy();
  const albums: GalleryCategoryRecord[] = recordsIn(categories.rows);
  const category = albums.find(({ id }) => id === chosen);

  const add = () => {
    if (!category_title) return ErrorAlert(t('INSET_CATEGORY_TITLE'));
    void run(async () => {
      const form = { institute_id, user_id, category_title };
      const saved = await save({ path: paths.category, form });
      // Three results are told apart: null leaves the albums as they are, any other falsy one
      // starts the list over without a message, and a truthy one does both.
      if (saved !== null) void categories.start();
      if (saved) (tell ?? showOkAlert)(t('CATEGORY_UPLOADED'));
    });
  };
  const upload = () => {
    const missing = firstFailing([
      [!category, t('SELECT_CATEGORY_PLEASE')],
      [!photos.count, t('SELECT_PHOTOS_PLEASE')],
    ]);
    if (missing) return ErrorAlert(missing);
    void run(async () => {
      // The checks above have returned if no album was found, so category is set here. The
      // institute is the album's own, not the user's, and each photograph's type is overwritten
      // with 'image/jpg'.
      const parts = {
        category_id: category!.id,
        uploadpath: 'gallery',
        institute_id: category!.institute_id,
        multi_img: photos.parts(() => 'image.jpg').map((photo) => ({ ...photo, type: 'image/jpg' })),
      };
      // After a failed save the photographs stay chosen for another try.
      if (!(await save({ path: paths.photos, parts, plain: true }))) return;
      // With tell the form ends here and keeps the photographs. Without it they are cleared, while
      // the chosen album stays for the next batch.
      if (tell) return tell(t('IMAGES_UPLOADED'));
      photos.clear();
      ErrorAlert(t('IMAGES_UPLOADED'));
    });
  };

  // The one button serves both modes, so its label and its action switch together. The dropdown
  // gets undefined, not an empty list, until the albums have been read, which keeps "not known
  // yet" apart from "none".
  return (
    <FormPage
      ButtonText={t(makesNew ? 'ADD_CATEGORY_TEXT' : 'SUBMIT_BUTTON')}
      onPressSubmit={makesNew ? add : upload}
      busy={categories.asking > 0}
      saving={busy}
      preparing={photos.preparing}
    >
      <ModeChips
        modes={[
          [false, t('LIBRARY_CATEGORY_PICKER_TEXT')],
          [true, t('NEW_CATEGORY_TEXT')],
        ]}
        mode={makesNew}
        onChange={setMakesNew}
      />
      {makesNew ? (
        <FormTextInput value={category_title} onChangeText={setTitle} placeHolder={t('ADD_CATEGORY_TEXT')} />
      ) : (
        <>
          {categories.failed && <Retry list={categories} />}
          <FormDropdown
            options={categories.read ? albums : undefined}
            defaultValue={t('LIBRARY_CATEGORY_PICKER_TEXT')}
            value={category}
            label={(row) => row.category_title}
            onSelect={(_, { id }) => setChosen(id)}
            onClear={() => setChosen(undefined)}
          />
          <ButtonBar buttons={[{ icon: 'image', text: t('ATTACHEMENT_GALLERY_BUTTON'), onPress: photos.picPhoto }]} />
          <AttachmentPreviewStrip {...photos} />
        </>
      )}
    </FormPage>
  );
}
