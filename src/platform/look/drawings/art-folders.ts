import { loadQueued } from '../../host/download-queue';
import { loadWithRetry } from '../../host/load-with-retry';
import { type DrawingBox, type DrawingPack, drawingHost } from './drawing-host';

/**
 * Delays before a pack of drawings is loaded again, in milliseconds. Long enough for a short loss of the connection.
 */
const pauses = [1000, 3000, 9000];

/** Packs by the paths of their drawings. Only valid for the host's packs in `foundIn`. */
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

/** Returns the box of a drawing such as `city/shop`, or `undefined` if there is no such drawing. */
export function findBox(path: string): DrawingBox | undefined {
  return packOf(path)?.boxes[nameOf(path)];
}

/** Returns the names of all drawings in a folder. */
export function drawingsIn(folder: string): string[] {
  return drawingHost()
    .packs.filter(pack => pack.folder === folder)
    .flatMap(pack => Object.keys(pack.boxes));
}

/** Returns the box of a drawing. Throws if there is no such drawing. */
export function boxOf(path: string): DrawingBox {
  const box = findBox(path);
  if (!box) throw new Error(`There is no drawing ${path}`);
  return box;
}

/** Returns the drawing's SVG markup without the `svg` tags. Loads its pack on first use. */
export async function markupOf(path: string): Promise<string> {
  const pack = packOf(path);
  if (!pack) throw new Error(`There is no drawing ${path}`);
  return (await load(pack))[nameOf(path)];
}

/** Loads all drawings of a folder, such as `figure`. Rejects if that fails. */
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
    // After a failure the next drawing of this pack tries again.
    drawings.catch(() => loaded.delete(pack));
  }
  return drawings;
}
