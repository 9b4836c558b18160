import type { Container, RenderGroup } from 'pixi.js';

/**
 * The bits of `globalDisplayStatus` that say that neither an object nor anything around it is hidden. The third is missing
 * while it is out of sight: it may be about to come.
 */
const displayed = 3;

/**
 * Whether anything that is drawn has changed since it was drawn last. What is hidden may move in vain: to show it is a
 * change of its own.
 */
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
