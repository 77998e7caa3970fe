import type { parseDocument } from 'htmlparser2';
import { SILENT } from './htmlTags';

type Node = ReturnType<typeof parseDocument>['children'][number];
type Words = Extract<Node, { data: string }>;

interface Level {
  /** The signs that exist off their level, too, and how they look there. */
  plain: string;
  moved: string;
  /** Stands before what has other signs. */
  mark: string;
}

const LEVELS: Record<string, Level> = {
  sup: {
    plain: '0123456789+-−–=()[]abcdefghijklmnoprstuvwxyzABDEGHIJKLMNOPRTUVWβγδθφχ*°ºª\'"′″®™',
    moved: '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻⁻⁼⁽⁾⁽⁾ᵃᵇᶜᵈᵉᶠᵍʰⁱʲᵏˡᵐⁿᵒᵖʳˢᵗᵘᵛʷˣʸᶻᴬᴮᴰᴱᴳᴴᴵᴶᴷᴸᴹᴺᴼᴾᴿᵀᵁⱽᵂᵝᵞᵟᶿᵠᵡ*°ºª\'"′″®™',
    mark: '^',
  },
  sub: {
    plain: '0123456789+-−–=()aehijklmnoprstuvxβγρφχ',
    moved: '₀₁₂₃₄₅₆₇₈₉₊₋₋₋₌₍₎ₐₑₕᵢⱼₖₗₘₙₒₚᵣₛₜᵤᵥₓᵦᵧᵨᵩᵪ',
    mark: '_',
  },
};

/**
 * Writes what stands higher or lower so that it can be told from the rest, since 10⁸ isn't 108. Phones can't raise a piece
 * within a text.
 */
export function writeOffLevel(nodes: Node[]): Words[] {
  return nodes.flatMap((node) => {
    if (node.type === 'text') return [node];
    if (node.type !== 'tag' || SILENT.has(node.name)) return [];
    const words = writeOffLevel(node.children);
    // Some editors write it as a style.
    const level = LEVELS[/vertical-align:\s*(su[pb])/i.exec(node.attribs.style ?? '')?.[1] ?? node.name];
    if (level) move(words, level);
    return words;
  });
}

function move(words: Words[], { plain, moved, mark }: Level) {
  const spoken = words.filter(({ data }) => data.trim());
  const signs = [
    ...spoken
      .map(({ data }) => data)
      .join('')
      .trim(),
  ];
  if (signs.every((sign) => plain.includes(sign) || !sign.trim())) {
    for (const node of spoken) node.data = node.data.replace(/\S/g, (sign) => moved[plain.indexOf(sign)]!);
    return;
  }
  const long = signs.length > 1;
  spoken[0]!.data = spoken[0]!.data.replace(/\S/, (sign) => mark + (long ? '(' : '') + sign);
  if (long) spoken.at(-1)!.data = spoken.at(-1)!.data.replace(/\s*$/, (end) => `)${end}`);
}
