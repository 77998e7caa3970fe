import { parseDocument } from 'htmlparser2';
import { asHtml, INLINE, SILENT } from './htmlTags';
import { writeOffLevel } from './offLevel';

/** A piece of text that looks the same throughout. */
export interface Run extends Look {
  text: string;
}

interface Look {
  bold?: boolean;
  italic?: boolean;
  underlined?: boolean;
  struck?: boolean;
  /** The web page that a press opens. */
  link?: string;
  /** Its lines and blanks stand as they were typed. */
  typed?: boolean;
}

/** Where a paragraph stands: in how many lists, and in a heading. */
interface Place {
  depth: number;
  heading?: boolean;
}

export interface Paragraph extends Place {
  runs: Run[];
  /** What stands before the first paragraph of a list's entry. */
  marker?: string;
}

interface Picture {
  address: string;
  words: string;
}

/** Each cell of each row holds a text of its own. */
interface Table {
  rows: Block[][][];
}

/** What a text is made of, from top to bottom. */
export type Block = Paragraph | Picture | Table;

const LOOKS: Record<string, Look> = {
  b: { bold: true },
  strong: { bold: true },
  th: { bold: true },
  i: { italic: true },
  em: { italic: true },
  u: { underlined: true },
  ins: { underlined: true },
  s: { struck: true },
  strike: { struck: true },
  del: { struck: true },
  pre: { typed: true },
};

type Node = ReturnType<typeof parseDocument>['children'][number];
type Element = Extract<Node, { attribs: object }>;

const isShown = (node: Node | null): node is Element => node?.type === 'tag' && !SILENT.has(node.name);
const isWeb = (address: string | undefined) => /^https?:\/\//i.test(address ?? '');
/** One that was pasted into a text stands in it whole. */
const isPicture = (address: string | undefined) => isWeb(address) || /^data:image\//i.test(address ?? '');

/** Without the blanks and empty lines at both ends. */
function trimmed(runs: Run[]) {
  const speaks = ({ text }: Run) => text.trim() !== '';
  const words = runs.slice(runs.findIndex(speaks), runs.findLastIndex(speaks) + 1);
  return words.map((run, at) => {
    const text = at ? run.text : run.text.trimStart();
    return { ...run, text: at === words.length - 1 ? text.trimEnd() : text };
  });
}

function markerOf(entry: Element) {
  const list = entry.parent as Element | null;
  if (list?.name !== 'ol') return '•';
  const first = Number.parseInt(list.attribs.start ?? '', 10);
  return `${list.children.filter(isShown).indexOf(entry) + (Number.isNaN(first) ? 1 : first)}.`;
}

/** Reads HTML from the server, or a text as somebody typed it, whose lines end where they ended. Nothing in it can run. */
export function blocksOf(html: string): Block[] {
  const source = asHtml(html);
  const { children } = parseDocument(source);
  writeOffLevel(children);
  return read(children, { typed: !source.includes('<') });
}

function read(nodes: Node[], look: Look = {}): Block[] {
  const blocks: Block[] = [];
  let runs: Run[] = [];
  let marker: string | undefined;
  let table: Table | undefined;

  const say = (text: string, look: Look) => {
    const afterSpace = /\s$/.test(runs.at(-1)?.text ?? ' ');
    const shown = look.typed ? text : text.replace(/[ \t\r\n]+/g, ' ').replace(/^ /, afterSpace ? '' : ' ');
    if (shown) runs.push({ ...look, text: shown });
  };
  /** Ends the paragraph, if there is one. */
  const end = (place: Place) => {
    const words = trimmed(runs);
    runs = [];
    if (!words.length) return;
    blocks.push({ ...place, marker, runs: words });
    marker = undefined;
  };
  const addRow = (cells: Block[][]) => {
    if (table && blocks.at(-1) === table) table.rows.push(cells);
    else {
      table = { rows: [cells] };
      blocks.push(table);
    }
  };
  const walk = (node: Node, look: Look, place: Place) => {
    if (node.type === 'text') say(node.data, look);
    if (!isShown(node)) return;
    const { name, attribs, children } = node;
    const own = { ...look, ...LOOKS[name], ...(isWeb(attribs.href) && { link: attribs.href }) };
    if (name === 'br') runs.push({ text: '\n' });
    if (INLINE.has(name)) {
      for (const child of children) walk(child, own, place);
      return;
    }
    end(place);
    if (name === 'li') marker = markerOf(node);
    if (name === 'table') table = undefined;
    if (name === 'img' && isPicture(attribs.src)) blocks.push({ address: attribs.src!, words: attribs.alt ?? '' });
    if (name === 'tr') addRow(children.filter(isShown).map((cell) => read([cell])));
    else {
      const depth = place.depth + (name === 'ul' || name === 'ol' ? 1 : 0);
      const within = { depth, heading: place.heading || /^h\d$/.test(name) };
      for (const child of children) walk(child, own, within);
      end(within);
      if (name === 'li') marker = undefined;
    }
  };
  for (const node of nodes) walk(node, look, { depth: 0 });
  end({ depth: 0 });
  return blocks;
}

/** The same as text alone, a line for each paragraph. */
export const textOf = (html: string): string => linesOf(blocksOf(html)).join('\n');

const linesOf = (blocks: Block[]): string[] =>
  blocks.flatMap((block) => {
    if ('address' in block) return [];
    if ('rows' in block) return block.rows.map((cells) => cells.flatMap(linesOf).join(' '));
    return [[block.marker, block.runs.map(({ text }) => text).join('')].filter(Boolean).join(' ')];
  });
