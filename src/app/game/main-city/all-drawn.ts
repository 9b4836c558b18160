import { FW } from '#framework/fw';
import { isDrawing } from '#platform/look/drawings/drawing-turns';

/** What fails to load is never drawn; nobody waits longer for it, in milliseconds. */
const drawTimeout = 5000;

/** Settles when everything that was asked for can be seen. */
export function allDrawn(): Promise<void> {
  return FW.Task.waitUntil(() => !isDrawing(), undefined, 0, drawTimeout);
}
