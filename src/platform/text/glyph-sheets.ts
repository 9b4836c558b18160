import { CanvasSource, DOMAdapter, Rectangle, Texture } from 'pixi.js';

/** Whenever a character comes in, its whole sheet goes to the graphics card again: they are kept small. */
const sheetWidth = 1024;
const sheetHeight = 512;
/** A character may lie in a row that is this many pixels higher. */
const looseness = 6;
/** Keeps the neighbour's edge out of the picture when characters are scaled. */
const gap = 1;

interface Sheet {
  context: CanvasRenderingContext2D;
  source: CanvasSource;
  /** Where the next row begins. */
  free: number;
}

interface Row {
  sheet: Sheet;
  x: number;
  y: number;
  height: number;
}

/** Small pictures that are drawn one by one and lie close together on few canvases, so that many draw as one. */
export class GlyphSheets {
  private readonly sheets: Sheet[] = [];
  private readonly rows: Row[] = [];

  constructor(private readonly density: number) {}

  get count(): number {
    return this.sheets.length;
  }

  /** Calls `paint` with the upper left corner of a free place, all in pixels, and returns what it drew. */
  draw(
    width: number,
    height: number,
    paint: (context: CanvasRenderingContext2D, x: number, y: number) => void,
  ): Texture {
    const row = this.rowFor(width, height);
    const { context, source } = row.sheet;
    paint(context, row.x, row.y);
    const frame = [row.x, row.y, width, height].map(pixels => pixels / this.density);
    row.x += width + gap;
    // What the graphics card has is outdated; it gets the sheet anew with the next frame.
    source.unload();
    return new Texture({ source, frame: new Rectangle(...frame) });
  }

  private rowFor(width: number, height: number): Row {
    const fitting = this.rows.find(
      row =>
        row.height >= height &&
        row.height <= height + looseness &&
        row.x + width <= row.sheet.source.pixelWidth,
    );
    if (fitting) return fitting;
    const last = this.sheets.at(-1);
    const sheet = last && last.free + height <= last.source.pixelHeight ? last : this.addSheet(width, height);
    const row = { sheet, x: 0, y: sheet.free, height };
    sheet.free += height + gap;
    this.rows.push(row);
    return row;
  }

  private addSheet(width: number, height: number): Sheet {
    const canvas = DOMAdapter.get().createCanvas(Math.max(sheetWidth, width), Math.max(sheetHeight, height));
    const context = canvas.getContext('2d') as CanvasRenderingContext2D;
    const source = new CanvasSource({
      resource: canvas,
      resolution: this.density,
      // Once no text shows it any more, the graphics card may forget it.
      autoGarbageCollect: true,
    });
    const sheet = { context, source, free: 0 };
    this.sheets.push(sheet);
    return sheet;
  }
}
