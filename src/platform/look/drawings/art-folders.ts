import { loadQueued } from '../../host/download-queue';
import { loadWithRetry } from '../../host/load-with-retry';
import { type DrawingBox, type DrawingPack, drawingHost } from './drawing-host';

/** Screens that wait for their drawings need not be opened again after a while without a connection. In milliseconds. */
const pauses = [1000, 3000, 9000];

/** Drawings by their paths, for the packs that the host has. */
let found = new Map<string, DrawingPack>();
let foundIn: readonly DrawingPack[] | undefined;

const loaded = new Map<DrawingPack, Promise<Record<string, string>>>();

function packOf(path: string): DrawingPack | undefined {
  const { packs } = drawingHost();
  if (packs !== foundIn) {
    foundIn = packs;
    found = new Map();
    for (const pack of packs) for (const name in pack.boxes) found.set(`${pack.folder}/${name}`, pack);
  }
  return found.get(path);
}

function nameOf(path: string): string {
  return path.slice(path.indexOf('/') + 1);
}

/** The box of the drawing `city/shop`, or nothing when there is no such drawing. */
export function findBox(path: string): DrawingBox | undefined {
  return packOf(path)?.boxes[nameOf(path)];
}

/** The names of all drawings of a folder. */
export function drawingsIn(folder: string): string[] {
  return drawingHost()
    .packs.filter(pack => pack.folder === folder)
    .flatMap(pack => Object.keys(pack.boxes));
}

/** The box of a drawing that must be there. */
export function boxOf(path: string): DrawingBox {
  const box = findBox(path);
  if (!box) throw new Error(`There is no drawing ${path}`);
  return box;
}

/** The drawing's SVG text without its `svg` tags. It is loaded when it is first asked for, small ones with others. */
export async function markupOf(path: string): Promise<string> {
  const pack = packOf(path);
  if (!pack) throw new Error(`There is no drawing ${path}`);
  return (await load(pack))[nameOf(path)];
}

/** Loads all drawings of a folder, `figure` for example. Fails when they do not arrive. */
export async function loadFolder(folder: string): Promise<void> {
  await Promise.all(
    drawingHost()
      .packs.filter(pack => pack.folder === folder)
      .map(load),
  );
}

function load(pack: DrawingPack): Promise<Record<string, string>> {
  let drawings = loaded.get(pack);
  if (!drawings) {
    drawings = loadWithRetry(() => loadQueued(() => pack.load()), pauses);
    loaded.set(pack, drawings);
    // What still did not arrive is asked for again by the next drawing.
    drawings.catch(() => loaded.delete(pack));
  }
  return drawings;
}
