import { Rectangle } from 'pixi.js';
import { boxOf, markupOf } from '../drawings/art-folders';
import { drawingHost } from '../drawings/drawing-host';
import { type Cut, maxSide, type SheetPlan } from '../drawings/drawn-sheet';
import { colour, type DrawingColours, svgDocument, thinLines, whiten } from '../drawings/svg';
import type { Box } from '../paint/box';
import type { Part, Piece } from './anatomy';

export interface SheetPiece {
  parts: Piece;
  /** Whether it is drawn in white, for the flash of a hit. */
  white?: boolean;
  /** Factor by which it is drawn smaller than the others. Default: 1. */
  shrunk?: number;
}

interface PackedPiece extends Required<SheetPiece> {
  /** Covered area around its own origin. */
  box: Rectangle;
  /** Position in the sheet. */
  x: number;
  y: number;
}

interface PieceSheetOptions {
  colours: DrawingColours;
  resolution: number;
  /** Whether outlines are thinner, for a figure that is shown very large. */
  fineLines?: boolean;
}

const gap = 2;
const sheetWidth = 256;

/** Plans a sheet with several pieces. Its textures have the same order. */
export function planPieceSheet(pieces: readonly SheetPiece[], options: PieceSheetOptions): SheetPlan {
  const { packed, width, height } = pack(pieces);
  const resolution = Math.min(options.resolution, maxSide / Math.max(width, height));
  return {
    resolution,
    cuts: packed.map(cutOf),
    prepare: async () => {
      const markups = await Promise.all(packed.map(piece => pieceMarkup(piece, options)));
      const svg = svgDocument(markups.join(''), { x: 0, y: 0, width, height }, resolution);
      return () => drawingHost().draw(svg);
    },
  };
}

/** Packs the pieces into rows, the highest first. */
function pack(pieces: readonly SheetPiece[]): { packed: PackedPiece[]; width: number; height: number } {
  const packed = pieces.map(({ parts, white = false, shrunk = 1 }) => {
    return { parts, white, shrunk, box: boxAround(parts), x: 0, y: 0 };
  });
  const widest = Math.max(...packed.map(({ box, shrunk }) => box.width / shrunk));
  const width = Math.max(sheetWidth, widest + 2 * gap);
  let x = gap;
  let y = gap;
  let rowHeight = 0;
  for (const piece of [...packed].sort((a, b) => b.box.height / b.shrunk - a.box.height / a.shrunk)) {
    const pieceWidth = Math.ceil(piece.box.width / piece.shrunk);
    if (x + pieceWidth + gap > width) {
      x = gap;
      y += rowHeight + gap;
      rowHeight = 0;
    }
    piece.x = x;
    piece.y = y;
    x += pieceWidth + gap;
    rowHeight = Math.max(rowHeight, Math.ceil(piece.box.height / piece.shrunk));
  }
  return { packed, width, height: y + rowHeight + gap };
}

function cutOf({ box, shrunk, x, y }: PackedPiece): Cut {
  const frame: Box = { x, y, width: box.width / shrunk, height: box.height / shrunk };
  return { frame, anchor: { x: -box.x / box.width, y: -box.y / box.height } };
}

/** Returns the bounding box of the parts, rounded to whole units. */
export function boxAround(parts: readonly Part[]): Rectangle {
  const corners = parts.flatMap(({ name, matrix }) => {
    const [x, y, width, height] = boxOf(name);
    return [0, 1, 2, 3].map(corner =>
      matrix.apply({ x: x + (corner & 1 ? width : 0), y: y + (corner & 2 ? height : 0) }),
    );
  });
  const xs = corners.map(corner => corner.x);
  const ys = corners.map(corner => corner.y);
  const left = Math.floor(Math.min(...xs));
  const top = Math.floor(Math.min(...ys));
  return new Rectangle(left, top, Math.ceil(Math.max(...xs)) - left, Math.ceil(Math.max(...ys)) - top);
}

async function pieceMarkup(piece: PackedPiece, { colours, fineLines }: PieceSheetOptions): Promise<string> {
  const { parts, white, shrunk, box, x, y } = piece;
  let markup = colour(await joinParts(parts), colours);
  if (white) markup = whiten(markup);
  if (fineLines) markup = thinLines(markup);
  return `<g transform="translate(${x} ${y}) scale(${1 / shrunk}) translate(${-box.x} ${-box.y})">${markup}</g>`;
}

/** Returns the combined markup of the parts, still with colour tokens. */
export async function joinParts(parts: readonly Part[]): Promise<string> {
  const markups = await Promise.all(
    parts.map(async ({ name, matrix, recolour }) => {
      const { a, b, c, d, tx, ty } = matrix;
      const markup = await markupOf(name);
      const coloured = recolour?.(markup) ?? markup;
      return `<g transform="matrix(${[a, b, c, d, tx, ty].join(' ')})">${coloured}</g>`;
    }),
  );
  return markups.join('');
}
