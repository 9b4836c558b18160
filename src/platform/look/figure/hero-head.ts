import { loadQueued } from '../../host/download-queue';
import { loadWithRetry } from '../../host/load-with-retry';
import { type DrawnPicture, drawingHost } from '../drawings/drawing-host';
import { headCopy } from './large-hero-views';
import type { PortraitWindow } from './portrait-subject';

/** Milliseconds. */
const pauses = [1000, 3000, 9000];

/** Loads the small copy of somebody's large drawing and answers what opens it; nothing when he has none. */
export async function findHead(name: string): Promise<(() => Promise<DrawnPicture>) | undefined> {
  const { heads, open } = drawingHost();
  const load = heads[name];
  if (!load) return undefined;
  const address = await loadWithRetry(() => loadQueued(load), pauses);
  return () => open(address);
}

/** How much of the drawing a window is wide, and how far the face lies below its upper edge, in units of the drawing. */
const views = {
  card: { width: headCopy.width, face: headCopy.face },
  head: { width: 190, face: 110 },
  /** The face alone: one still knows it. */
  smallHead: { width: 145, face: 80 },
};

/** Below this width a head is small. */
const smallWidth = 60;

/** Shows a card's window head and shoulders, a head frame the face with its headgear. */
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
