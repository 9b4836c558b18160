import { loadQueued } from '../../host/download-queue';
import { loadWithRetry } from '../../host/load-with-retry';
import { type DrawnPicture, drawingHost } from '../drawings/drawing-host';
import { headCopy } from './large-hero-views';
import type { PortraitWindow } from './portrait-subject';

/** Delays before a picture is loaded again, in milliseconds. */
const pauses = [1000, 3000, 9000];

/**
 * Loads the small copy of a large drawing. Returns a function that opens it, or `undefined` if there is no such
 * drawing.
 */
export async function findHead(name: string): Promise<(() => Promise<DrawnPicture>) | undefined> {
  const { heads, open } = drawingHost();
  const load = heads[name];
  if (!load) return undefined;
  const address = await loadWithRetry(() => loadQueued(load), pauses);
  return () => open(address);
}

/** Width of the part that a window shows, and the distance of the face from its upper edge, in units of the drawing. */
const views = {
  card: { width: headCopy.width, face: headCopy.face },
  head: { width: 190, face: 110 },
  /** Only the face, so that a small portrait is recognisable. */
  smallHead: { width: 145, face: 80 },
};

/** Maximum width in UI units of a small portrait. */
const smallWidth = 60;

/** Draws a hero's picture into a window: head and shoulders on a card, face and headgear in a square frame. */
export function drawHead(
  context: CanvasRenderingContext2D,
  head: DrawnPicture,
  { width, height }: PortraitWindow,
): void {
  const view = views[height > width ? 'card' : width < smallWidth ? 'smallHead' : 'head'];
  const scale = width / view.width;
  context.imageSmoothingQuality = 'high';
  context.drawImage(
    head,
    (width - headCopy.width * scale) / 2,
    (view.face - headCopy.face) * scale,
    headCopy.width * scale,
    headCopy.height * scale,
  );
}
