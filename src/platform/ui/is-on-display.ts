import type { UIObject } from './ui-object';

/** Whether neither it nor anything around it is hidden. */
export function isOnDisplay(object: UIObject): boolean {
  for (const at of object.lineage()) if (!at.shown) return false;
  return true;
}
