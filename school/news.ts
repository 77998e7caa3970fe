/*
 * Serves, adds and deletes the news of each institute, all held in one list in world.items.news.
 * The first access through newsIn creates three starting items per institute; later calls return
 * the stored list. Handlers call newsIn anew because deleting replaces the array.
 */
import { keepFile } from './posts';
import { ok, type Routes, refuse } from './reply';
import { byId, same, type World } from './world';

/** What a newcomer reads: the title, the text as the school's web page has it, and perhaps a file. */
const FIRST = [
  [
    'A new library',
    '<p>The library has moved to the <b>first floor</b>. It&rsquo;s open from 8 to 17 h, and &quot;quiet&quot; means quiet &ndash; for everybody.</p><p>Bring back what you have borrowed before the holidays &amp; choose something new.</p>',
    'Plan.pdf',
  ],
  ['The orchestra plays', '<p>On Friday at 18 h in the great hall. Parents &amp; friends are welcome.</p>', ''],
  ['Two medals', 'Our rowers have won silver and bronze on the lake.', ''],
] as const;

/**
 * The starting items are dated one, two and three days back, so each institute's news begins
 * newest first, and adding in front keeps it so.
 */
const newsIn = (world: World) =>
  (world.items.news ??= world.institutes.flatMap(({ id }) =>
    FIRST.map(([news_title, news_content, news_attachments], at) => ({
      id: world.newId(),
      institute_id: id,
      news_title,
      news_content,
      news_attachments,
      created_at: new Date(Date.now() - (at + 1) * 86_400_000).toISOString(),
      UsersRef: world.users.find((one) => one.institute_id === id && one.role === 'SCH_ADMIN'),
    })),
  ));

export const news: Routes = {
  'api/news/FetchNewsFrominstituteid': ({ fields: { institute_id, pages, pageSize }, world }) => {
    const rows = newsIn(world).filter((one) => same(one.institute_id, institute_id));
    // Pages count from 1: page 2 with a size of 10 takes rows 10 to 19. A page past the end is
    // empty.
    return ok(rows.slice((pages - 1) * pageSize, pages * pageSize));
  },
  'api/news/add': (ask) => {
    const { fields, files, world } = ask;
    const { institute_id, news_title, news_content, users_id } = fields;
    newsIn(world).unshift({
      id: world.newId(),
      institute_id: Number(institute_id),
      news_title,
      news_content,
      news_attachments: files[0] ? keepFile(ask, 'news_attachments', files[0]) : '',
      created_at: new Date().toISOString(),
      UsersRef: byId(world.users, users_id)!,
    });
    return ok();
  },
  'api/news/delete/': ({ tail, world }) => {
    const rest = newsIn(world).filter(({ id }) => !same(id, tail));
    // The filter makes a new array and leaves the stored one alone, so equal lengths mean that no
    // item had this id.
    if (rest.length === newsIn(world).length) return refuse('This news is gone');
    world.items.news = rest;
    return ok();
  },
};
