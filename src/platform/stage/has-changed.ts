import type { Container, RenderGroup } from 'pixi.js';

/**
 * Bits of `globalDisplayStatus` that are set if neither the object nor a parent is hidden. The third bit is ignored: it
 * is missing while the object is culled, which may change at any moment.
 */
const displayed = 3;

/** Whether the scene has changed since it was last drawn. Changes of hidden objects don't count. */
export function hasChanged(group: RenderGroup): boolean {
  if (!isDrawn(group.root)) return false;
  return (
    group.structureDidChange ||
    someDrawn(group.childrenRenderablesToUpdate) ||
    Object.values(group.childrenToUpdate).some(someDrawn) ||
    group.renderGroupChildren.some(hasChanged)
  );
}

function someDrawn({ list, index }: { list: Container[]; index: number }): boolean {
  for (let at = 0; at < index; at++) if (isDrawn(list[at])) return true;
  return false;
}

function isDrawn({ globalDisplayStatus }: Container): boolean {
  return (globalDisplayStatus & displayed) === displayed;
}
