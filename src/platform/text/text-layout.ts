import type { TextStyle } from '../look/text-styles';
import { metricsOf } from './font-metrics';
import { mayBreakBetween } from './line-breaks';

/** Characters with the same formatting, or a picture between them. */
export interface TextPiece {
  text: string;
  style: TextStyle;
  underlined?: boolean;
  /** Address that a tap opens. */
  link?: string;
  /** A picture in place of the text. */
  picture?: InlinePicture;
}

export interface InlinePicture {
  address: string;
  width: number;
  height: number;
}

export interface LayoutOptions {
  /** Available width of a line. */
  width: number;
  /** How to treat longer lines. Default: they exceed the width. */
  tooLong?: 'wrap' | 'cut';
  /** Additional space between two lines. Default: 0. */
  lineSpacing?: number;
}

/** One character or picture in its line. `y` is the baseline, or the upper edge of a picture. */
interface PlacedUnit {
  character: string;
  piece: TextPiece;
  width: number;
  x: number;
  y: number;
}

export interface TextLine {
  left: number;
  top: number;
  width: number;
  height: number;
  units: PlacedUnit[];
}

export interface TextLayout {
  width: number;
  height: number;
  lines: TextLine[];
}

/** A line may exceed the available width by this much, which is invisible. */
const tolerance = 0.1;
/** Invisible control characters. */
const invisible = /\r|\p{Default_Ignorable_Code_Point}/u;

/** Splits a text into lines and positions its characters. Lines start at the left, the first at the top. */
export function layOut(pieces: readonly TextPiece[], options: LayoutOptions): TextLayout {
  const { width: room, tooLong, lineSpacing = 0 } = options;
  const lines: TextLine[] = [];
  let top = 0;
  for (const { units, style } of splitParagraphs(pieces)) {
    const parts = tooLong === 'wrap' ? wrap(units, room) : [tooLong === 'cut' ? cut(units, room) : units];
    for (const part of parts) {
      const height = placeLine(part, style);
      lines.push({ left: 0, top, width: lineWidth(part), height, units: part });
      top += height + lineSpacing;
    }
  }
  return {
    width: Math.max(0, ...lines.map(line => line.width)),
    height: Math.max(0, top - lineSpacing),
    lines,
  };
}

const alignShare = { left: 0, centre: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

type Align = 'left' | 'centre' | 'right';
type Valign = 'top' | 'middle' | 'bottom';

/** Returns the share of the free space before aligned content: 0, 0.5 or 1. */
export function alignmentShare(align: Align | Valign): number {
  return alignShare[align];
}

/** Aligns the lines of a layout in a box. */
export function alignLines(
  { lines, height }: TextLayout,
  box: { width: number; height: number; align: Align; valign: Valign },
): void {
  const down = (box.height - height) * alignShare[box.valign] - (lines[0]?.top ?? 0);
  for (const line of lines) {
    line.left = (box.width - line.width) * alignShare[box.align];
    line.top += down;
  }
}

interface Paragraph {
  units: PlacedUnit[];
  /** Determines the height of an empty line. */
  style: TextStyle;
}

function splitParagraphs(pieces: readonly TextPiece[]): Paragraph[] {
  const paragraphs: Paragraph[] = [];
  let units: PlacedUnit[] | undefined;
  for (const piece of pieces) {
    if (!units) paragraphs.push({ units: (units = []), style: piece.style });
    if (piece.picture) {
      units.push({ character: '', piece, width: piece.picture.width, x: 0, y: 0 });
      continue;
    }
    const { family, size, letterSpacing = 0, stretch = 1 } = piece.style;
    const font = metricsOf(family);
    for (const character of piece.text) {
      if (character === '\n') {
        paragraphs.push({ units: (units = []), style: piece.style });
      } else if (!invisible.test(character)) {
        const width = font.measure(character).width * size * stretch + letterSpacing;
        units.push({ character, piece, width, x: 0, y: 0 });
      }
    }
  }
  return paragraphs;
}

function wrap(units: readonly PlacedUnit[], room: number): PlacedUnit[][] {
  const lines: PlacedUnit[][] = [];
  let line: PlacedUnit[] = [];
  let width = 0;
  for (const unit of units) {
    // Spaces at the end of a line may exceed the width.
    if (line.length && unit.character !== ' ' && width + unit.width > room + tolerance) {
      const carried = line.splice(lastBreak(line, unit));
      lines.push(line);
      line = carried;
      width = line.reduce((sum, { width }) => sum + width, 0);
    }
    line.push(unit);
    width += unit.width;
  }
  return [...lines, line];
}

/** Returns the last position where a full line may break. A word longer than the line breaks anywhere. */
function lastBreak(line: readonly PlacedUnit[], next: PlacedUnit): number {
  for (let at = line.length; at > 0; at--) {
    if (mayBreakBetween(line[at - 1].character, (line[at] ?? next).character)) return at;
  }
  return line.length;
}

/** Cuts a line so that an ellipsis fits. */
function cut(units: PlacedUnit[], room: number): PlacedUnit[] {
  if (lineWidth(units) <= room + tolerance) return units;
  const { style } = units[0].piece;
  const width = metricsOf(style.family).measure('…').width * style.size;
  let left = room - width;
  const end = units.findIndex(unit => (left -= unit.width) < 0);
  return [...units.slice(0, end), { character: '…', piece: { text: '…', style }, width, x: 0, y: 0 }];
}

/** Returns the width without spaces and letter spacing at the end. */
function lineWidth(line: readonly PlacedUnit[]): number {
  let end = line.length;
  while (end && line[end - 1].character === ' ') end--;
  const spacing = line[end - 1]?.piece.style.letterSpacing ?? 0;
  const width = line.slice(0, end).reduce((sum, { width }) => sum + width, -spacing);
  // Rounded, because measurements aren't exact: four characters of 26 would be wider than 104.
  return Math.round(width * 100) / 100;
}

/** Positions the units of a line and returns its height. */
function placeLine(line: PlacedUnit[], style: TextStyle): number {
  const pieces = line.length ? new Set(line.map(({ piece }) => piece)) : [{ text: '', style }];
  const extents = [...pieces].map(extentOf);
  const above = Math.max(...extents.map(extent => extent.above));
  const below = Math.max(...extents.map(extent => extent.below));
  let x = 0;
  for (const unit of line) {
    unit.x = x;
    unit.y = above - (unit.piece.picture ? extentOf(unit.piece).above : 0);
    x += unit.width;
  }
  return above + below;
}

/** Returns the extent of a piece's line above and below the baseline. The characters are centred vertically. */
function extentOf({ style, picture }: TextPiece): { above: number; below: number } {
  const font = metricsOf(style.family);
  const middle = font.middle * style.size;
  const height = picture?.height ?? style.lineHeight ?? font.lineHeight * style.size;
  return { above: height / 2 + middle, below: height / 2 - middle };
}
