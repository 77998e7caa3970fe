/*
 * Keeps photo albums for each institute in memory and serves them as categories and as pages of
 * picture addresses. The routes all go through categoriesIn, which fills world.items.gallery on
 * first use, so whatever is added or uploaded shows in later answers. An album's uploads are a
 * list of batches, each a list of file names.
 */
import { keepFile } from './posts';
import { ok, page, type Routes } from './reply';
import { same, type World } from './world';

/** The albums that a newcomer finds, each with what was put into it at one time. */
const FIRST: [title: string, ...uploads: string[][]][] = [
  ['Summer feast', ['Garden', 'Lanterns', 'Orchestra', 'Dancing'], ['Morning after']],
  ['Sports day', ['Finish', 'Relay', 'High jump']],
  ['Class trip to the sea'],
];

/**
 * The rest pattern builds a new uploads array for each institute, so a push to one album leaves
 * its namesakes alone.
 */
const categoriesIn = (world: World) =>
  (world.items.gallery ??= world.institutes.flatMap(({ id }) =>
    FIRST.map(([category_title, ...uploads]) => ({ id: world.newId(), institute_id: id, category_title, uploads })),
  ));

export const gallery: Routes = {
  'api/gallerycategory/FetchAllCategoryFromInstituteID/': ({ tail, world }) =>
    ok(
      categoriesIn(world)
        .filter(({ institute_id }) => same(institute_id, tail))
        .map(({ uploads, ...category }) => category),
    ),
  'api/gallerycategory/addCategory': ({ fields: { institute_id, category_title }, world }) => {
    categoriesIn(world).push({ id: world.newId(), institute_id: Number(institute_id), category_title, uploads: [] });
    return ok();
  },
  'api/gallery/UploadGallery': (ask) => {
    const { fields, files, world } = ask;
    const category = categoriesIn(world).find(({ id }) => same(id, fields.category_id));
    // One request makes one batch, and a batch becomes one row of the view: Summer feast starts
    // with two rows, of four pictures and of one.
    category.uploads.push(files.map((file) => keepFile(ask, 'gallery', file)));
    return ok();
  },
  'api/gallery/ViewGallryByAll': ({ fields, world, origin }) => {
    const category = categoriesIn(world).find(({ id }) => same(id, fields.category_id));
    const rows = category.uploads.map((names: string[]) => ({
      multi_img: names.map((name) => `${origin}assets/uploads/gallery/${encodeURIComponent(name)}`),
    }));
    return page(rows, fields);
  },
};
