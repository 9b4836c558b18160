import { timers } from '../../time/time';
import { type DrawingBox, drawingHost } from './drawing-host';

const loaded = new Map<string, Promise<Record<string, string>>>();

function split(path: string): [folder: string, name: string] {
  const slash = path.indexOf('/');
  return [path.slice(0, slash), path.slice(slash + 1)];
}

/** The box of the drawing `city/shop`, or nothing when there is no such drawing. */
export function findBox(path: string): DrawingBox | undefined {
  const [folder, name] = split(path);
  return drawingHost().boxes[folder]?.[name];
}

/** The box of a drawing that must be there. */
export function boxOf(path: string): DrawingBox {
  const box = findBox(path);
  if (!box) throw new Error(`There is no drawing ${path}`);
  return box;
}

/** The drawing's SVG text without its `svg` tags; its folder is loaded when it is first asked for. */
export async function markupOf(path: string): Promise<string> {
  const [folder, name] = split(path);
  return (await loadFolder(folder))[name];
}

/** Loads the drawings of a folder, `figure` for example. Fails when they do not arrive. */
export function loadFolder(folder: string): Promise<Record<string, string>> {
  let drawings = loaded.get(folder);
  if (!drawings) {
    drawings = loadPatiently(folder);
    loaded.set(folder, drawings);
    // What still did not arrive is asked for again by the next drawing.
    drawings.catch(() => loaded.delete(folder));
  }
  return drawings;
}

/** A connection may fail for a moment: screens that wait for their drawings need not be opened again. */
async function loadPatiently(folder: string): Promise<Record<string, string>> {
  for (const pause of [1000, 3000, 9000]) {
    try {
      return await drawingHost().loadFolder(folder);
    } catch {
      await new Promise<void>(resolve => timers.after(pause, resolve));
    }
  }
  return drawingHost().loadFolder(folder);
}
