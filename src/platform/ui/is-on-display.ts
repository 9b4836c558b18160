import type { UIObject } from './ui-object';

/** Whether neither the object nor one of its parents is hidden. */
export function isOnDisplay(object: UIObject): boolean {
  for (const at of object.selfAndParents()) if (!at.shown) return false;
  return true;
}
