const names = (text: string) => new Set(text.split(' '));
export const INLINE = names(
  'a abbr acronym b bdi bdo big br cite code col colgroup del dfn em font i ins kbd label mark nobr o:p picture q s samp small span strike strong sub sup time tt u var wbr',
);
const BLOCKS = names(
  'address article aside blockquote body caption center dd details div dl dt fieldset figcaption figure footer form h1 h2 h3 h4 h5 h6 header hr html img legend li main marquee nav ol p pre section summary table tbody td tfoot th thead tr ul',
);
/** Neither these nor what they hold is shown. */
export const SILENT = names(
  'applet audio base button canvas embed frame frameset head iframe input link map math meta noscript object option script select source style svg template textarea title track video',
);

/** The attributes that stand without a value. */
const FLAGS =
  'allowfullscreen alt async autofocus autoplay border checked compact controls default defer disabled download hidden ismap loop multiple muted nohref noresize noshade novalidate nowrap open playsinline readonly required reversed selected';

/**
 * What follows the "<" of a tag. After its name stand only values and flags: people also type "a<b and c>0". A value goes on
 * to the next blank outside of quotes, so that each text can be read in one way alone, and quickly. Editors make names of all
 * sorts of signs, where a font's name had quotes within quotes.
 */
const VALUE = `[^\\s=<>/]+\\s*=\\s*(?!\\s)[^\\s"'<>]*(?:(?:"[^"]*"|'[^']*')[^\\s"'<>]*)*(?=[\\s>])`;
const FLAG = `(?:${FLAGS.replaceAll(' ', '|')})(?=[\\s/>])`;
const TAG = `/?(?:${[...INLINE, ...BLOCKS, ...SILENT].join('|')})(?=[\\s/>])(?:[\\s/]|${VALUE}|${FLAG})*>`;
const MARK = `!--[^]*?-->|[!?][^<]*?>|${TAG}`;

const TAGS = new RegExp(`<(?:${MARK})`, 'gi');
const LONE = new RegExp(`<(?!${MARK})`, 'gi');

/** A text without its tags, otherwise as it stands: what opens no tag stays, and so do entities. */
export const withoutTags = (text: string) => text.replace(TAGS, '');

/** Makes text of each "<" that opens no tag, as in "write to <anna@school.example>", and each "&" that begins no entity. */
export const asHtml = (text: string) => text.replace(LONE, '&lt;').replace(/&(?!(?:\w+|#\d+|#x[\da-f]+);)/gi, '&amp;');
