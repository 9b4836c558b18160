/*
 * Gives the drawing queue a host that renders SVG and image files with the Node canvas. Importing
 * the module installs this host and turns watching off, so tests about drawings must opt in.
 * `leavePicturesBlank` later replaces the installed host with one that answers every request with
 * the same blank picture.
 */
import { type Canvas, createCanvas, loadImage } from '@napi-rs/canvas';
import { bakeHead, headNames } from '#design/drawings/hero-heads';
import { drawingFolders, readDrawings } from '#design/drawings/read-drawings';
import { setWatched } from '#platform/look/drawings/draw-queue';
import {
  type DrawingHost,
  type DrawnPicture,
  drawingHost,
  setDrawingHost,
} from '#platform/look/drawings/drawing-host';
import { shared } from '../../tools/fresh-modules.mjs';

type Folder = ReturnType<typeof readDrawings>;

const heads = shared('heads', () => new Map<string, Promise<string>>());

function headOf(name: string): Promise<string> {
  // Stores the promise, not its result, so requests made while a head is still baking share one
  // bake.
  const head = heads.get(name) ?? bakeHead(name);
  heads.set(name, head);
  return head;
}

function pick<Key extends 'box' | 'markup'>(folder: Folder, key: Key): Record<string, Folder[string][Key]> {
  return Object.fromEntries(Object.entries(folder).map(([name, drawing]) => [name, drawing[key]]));
}

function readPacks(): DrawingHost['packs'] {
  return drawingFolders().map(folder => {
    const drawings = readDrawings(folder);
    // Boxes are ready at once, while markup is picked only when `load` is called.
    return { folder, boxes: pick(drawings, 'box'), load: async () => pick(drawings, 'markup') };
  });
}

setDrawingHost({
  get packs() {
    return shared('drawings', readPacks);
  },
  heads: Object.fromEntries(headNames.map(name => [name, () => headOf(name)])),
  density: 1,
  draw: svg => openPicture(Buffer.from(svg)),
  open: openPicture,
});

// Pictures aren't drawn in most tests. Tests about drawings call `setWatched(true)`.
setWatched(false);

/**
 * Leaves all pictures blank from now on, for tests that don't look at them.
 *
 * @param check - called with the SVG document of each picture
 */
export async function leavePicturesBlank(check?: (svg: string) => Promise<unknown>): Promise<void> {
  const host = drawingHost();
  // Drawn by the current host before it is replaced, then shared by all later pictures.
  const blank = await host.draw('<svg xmlns="http://www.w3.org/2000/svg" width="1" height="1"/>');
  // Each head resolves to its own name, so nothing is baked.
  const heads = Object.fromEntries(Object.keys(host.heads).map(name => [name, async () => name]));
  const draw = async (svg: string) => {
    // If the check rejects, so does the drawing.
    await check?.(svg);
    return blank;
  };
  setDrawingHost({ ...host, heads, draw, open: async () => blank });
}

async function openPicture(source: string | Buffer): Promise<DrawnPicture> {
  const image = await loadImage(source);
  const canvas: Canvas = createCanvas(image.width, image.height);
  canvas.getContext('2d').drawImage(image, 0, 0);
  return canvas as unknown as DrawnPicture;
}
