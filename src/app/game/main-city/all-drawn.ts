import { FW } from '#framework/fw';
import { isDrawing } from '#platform/look/drawings/draw-queue';

/** Maximum milliseconds to wait for drawings. Those that fail to load never finish. */
const drawTimeout = 5000;

/** Resolves when all requested drawings are visible, or after the timeout. */
export function allDrawn(): Promise<void> {
  return FW.Task.waitUntil(() => !isDrawing(), undefined, 0, drawTimeout);
}
