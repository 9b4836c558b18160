import type { RenderGroup } from 'pixi.js';

/** Whether anything that is drawn has changed since it was drawn last. */
export function hasChanged(group: RenderGroup): boolean {
  return (
    group.structureDidChange ||
    group.childrenRenderablesToUpdate.index > 0 ||
    Object.values(group.childrenToUpdate).some(({ index }) => index > 0) ||
    group.renderGroupChildren.some(hasChanged)
  );
}
