import type { TextStyle } from '../look/text-styles';
import { legibleColour } from './legible-colour';
import { findTags, type Tag } from './markup-tags';
import { readColour } from './read-colour';
import type { InlinePicture, TextPiece } from './text-layout';
import { embolden, resizeStyle } from './text-style';

/** An invisible character after a bracket, so that it doesn't start a tag. */
const joiner = '\u2060';

/**
 * Escapes markup, so that a text is shown as it was typed. Use it for names, messages and other players' texts in a
 * rich text.
 *
 * ```ts
 * label.text = `[color=#18bc1c]${escapeMarkup(player.name)}[/color] 加入了联盟`;
 * ```
 */
export function escapeMarkup(text: string): string {
  return text.replaceAll(/[[<{]/g, `$&${joiner}`);
}

export interface MarkupOptions {
  /** Allowed link events: `equip` allows `event:equip+12`. Default: all. */
  links?: readonly string[];
}

/** Formatting of a piece. */
type Marks = Omit<TextPiece, 'text' | 'picture'>;

/** Formatting changes by tag. They last until the closing tag. */
const effects: Record<string, (marks: Marks, tag: Tag, options: MarkupOptions) => Marks> = {
  color: (marks, { value }) => changeLook(marks, value),
  size: (marks, { value }) => changeLook(marks, '', value),
  font: (marks, { attributes: { color, size } }) => changeLook(marks, color, size),
  b: marks => ({ ...marks, style: embolden(marks.style) }),
  u: marks => ({ ...marks, underlined: true }),
  url: (marks, { value }, options) => addLink(marks, value, options),
  a: (marks, { attributes }, options) => addLink(marks, attributes.href, options),
};

/**
 * Splits a text with markup into formatted pieces. Unknown tags, such as a name in brackets, are shown as text. A tag
 * without a closing one lasts until the end.
 */
export function parseMarkup(text: string, style: TextStyle, options: MarkupOptions = {}): TextPiece[] {
  const pieces: TextPiece[] = [];
  const open: { name: string; outside: Marks }[] = [];
  let marks: Marks = { style };
  let read = 0;
  const readUpTo = (end: number): void => {
    if (end > read) pieces.push({ ...marks, text: text.slice(read, end) });
  };

  for (const tag of findTags(text)) {
    const { name } = tag;
    if (tag.start < read || !isKnown(name)) continue;
    readUpTo(tag.start);
    read = tag.end;
    if (name === 'br') {
      pieces.push({ ...marks, text: '\n' });
    } else if (name === 'img') {
      const { address, end } = findAddress(tag, text);
      read = end;
      if (isOwnPicture(address)) pieces.push({ ...marks, text: '', picture: pictureOf(address, tag, marks) });
    } else if (tag.closes) {
      const opened = open.findLastIndex(other => other.name === name);
      if (opened >= 0) marks = open.splice(opened)[0].outside;
    } else {
      open.push({ name, outside: marks });
      marks = effects[name](marks, tag, options);
    }
  }
  readUpTo(text.length);
  return pieces;
}

function isKnown(name: string): boolean {
  return name === 'br' || name === 'img' || Object.hasOwn(effects, name);
}

function changeLook(marks: Marks, colour = '', size = ''): Marks {
  const { fill } = marks.style;
  const style = resizeStyle(marks.style, within(Number(size), 12, 80));
  const wanted = readColour(colour);
  return { ...marks, style: { ...style, fill: wanted ? legibleColour(wanted, fill) : fill } };
}

function addLink(marks: Marks, address = '', { links }: MarkupOptions): Marks {
  const id = /^event:(\w+)/.exec(address)?.[1];
  if (!id || (links && !links.includes(id))) return marks;
  return { ...marks, style: embolden(marks.style), underlined: true, link: address };
}

/** Returns the address in `<img src='address'/>` or `[img]address[/img]`, and where the tag ends. */
function findAddress({ attributes, closes, end }: Tag, text: string): { address: string; end: number } {
  const close = closes || attributes.src ? null : /\[\/img\]|<\/img>/i.exec(text.slice(end));
  if (!close) return { address: attributes.src ?? '', end };
  const closeStart = end + close.index;
  return { address: text.slice(end, closeStart), end: closeStart + close[0].length };
}

/** Whether the address belongs to the game. Texts must not load pictures from other servers. */
function isOwnPicture(address: string): boolean {
  return !!address && (address.startsWith('ui://') || !/^\s*(\w+:|\/\/)/.test(address));
}

/** Returns the picture with the size in the tag. Default: slightly higher than the text. */
function pictureOf(address: string, { attributes }: Tag, { style }: Marks): InlinePicture {
  const side = Math.round(style.size * 1.4);
  return {
    address,
    width: within(Number(attributes.width), 1, 400) ?? side,
    height: within(Number(attributes.height), 1, 400) ?? side,
  };
}

/** Limits a size to the range. Returns `undefined` for invalid values. */
function within(size: number, least: number, most: number): number | undefined {
  return size > 0 ? Math.min(Math.max(size, least), most) : undefined;
}
