import type { TextLook } from '../look/text-styles';
import { metricsOf } from './font-metrics';
import { mayBreakBetween } from './line-breaks';

/** Characters that look alike, or a picture between them. */
export interface TextPiece {
  text: string;
  look: TextLook;
  underlined?: boolean;
  /** Where a tap leads. */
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
  /** The room for a line. */
  width: number;
  /** What becomes of a line that is longer; without it the line stands out. */
  tooLong?: 'wrap' | 'cut';
  /** Added between two lines. */
  lineSpacing?: number;
}

/** One character or picture in its line: `y` is the baseline, or the picture's top. */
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

/** What a line may be too long by before anybody sees it. */
const tolerance = 0.1;
/** Marks that only steer how a text is written. */
const invisible = /\r|\p{Default_Ignorable_Code_Point}/u;

/** Puts a text's characters into lines that begin at the left, the first at the top. */
export function layOut(pieces: readonly TextPiece[], options: LayoutOptions): TextLayout {
  const { width: room, tooLong, lineSpacing = 0 } = options;
  const lines: TextLine[] = [];
  let top = 0;
  for (const { units, look } of splitParagraphs(pieces)) {
    const parts = tooLong === 'wrap' ? wrap(units, room) : [tooLong === 'cut' ? cut(units, room) : units];
    for (const part of parts) {
      const height = placeLine(part, look);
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

/** How much of the room that is left lies before what is aligned: 0, ½ or 1. */
export function shareBefore(align: Align | Valign): number {
  return alignShare[align];
}

/** Moves a layout's lines to their places in a box. */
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
  /** What gives an empty line its height. */
  look: TextLook;
}

function splitParagraphs(pieces: readonly TextPiece[]): Paragraph[] {
  const paragraphs: Paragraph[] = [];
  let units: PlacedUnit[] | undefined;
  for (const piece of pieces) {
    if (!units) paragraphs.push({ units: (units = []), look: piece.look });
    if (piece.picture) {
      units.push({ character: '', piece, width: piece.picture.width, x: 0, y: 0 });
      continue;
    }
    const { family, size, letterSpacing = 0, stretch = 1 } = piece.look;
    const font = metricsOf(family);
    for (const character of piece.text) {
      if (character === '\n') {
        paragraphs.push({ units: (units = []), look: piece.look });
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
    // Blanks at a line's end may stand out.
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

/** Where a full line may end at the latest. A word longer than the line breaks where it must. */
function lastBreak(line: readonly PlacedUnit[], next: PlacedUnit): number {
  for (let at = line.length; at > 0; at--) {
    if (mayBreakBetween(line[at - 1].character, (line[at] ?? next).character)) return at;
  }
  return line.length;
}

/** As much of a line as there is room for before an ellipsis. */
function cut(units: PlacedUnit[], room: number): PlacedUnit[] {
  if (lineWidth(units) <= room + tolerance) return units;
  const { look } = units[0].piece;
  const width = metricsOf(look.family).measure('…').width * look.size;
  let left = room - width;
  const end = units.findIndex(unit => (left -= unit.width) < 0);
  return [...units.slice(0, end), { character: '…', piece: { text: '…', look }, width, x: 0, y: 0 }];
}

/** Without the blanks and the spacing at its end. */
function lineWidth(line: readonly PlacedUnit[]): number {
  let end = line.length;
  while (end && line[end - 1].character === ' ') end--;
  const spacing = line[end - 1]?.piece.look.letterSpacing ?? 0;
  const width = line.slice(0, end).reduce((sum, { width }) => sum + width, -spacing);
  // Measures have a little noise: four characters of 26 are no wider than 104.
  return Math.round(width * 100) / 100;
}

/** Gives a line's units their places and returns its height. */
function placeLine(line: PlacedUnit[], look: TextLook): number {
  const pieces = line.length ? new Set(line.map(({ piece }) => piece)) : [{ text: '', look }];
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

/** How far a piece's line reaches above and below the baseline, with the middle of its characters in the middle. */
function extentOf({ look, picture }: TextPiece): { above: number; below: number } {
  const font = metricsOf(look.family);
  const middle = font.middle * look.size;
  const height = picture?.height ?? look.lineHeight ?? font.lineHeight * look.size;
  return { above: height / 2 + middle, below: height / 2 - middle };
}
