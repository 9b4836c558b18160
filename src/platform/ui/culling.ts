import type { Component } from './component';
import { displaySize } from './display-size';

/**
 * Leaves children out of the picture while they are out of sight: for maps of many hundred cells. Moving such a
 * map costs nothing for each cell. What a child draws may stand out of its box by up to `margin`.
 *
 * ```ts
 * cullChildren(map.tm('cells', Component));
 * ```
 */
export function cullChildren(component: Component, margin = 100): void {
  const { view } = component;
  view.enableRenderGroup();
  view.onRender = () => {
    const { left, top, right, bottom } = seenBox(component);
    for (const child of component.children) {
      const { x, y } = child;
      child.view.culled =
        x - margin > right ||
        y - margin > bottom ||
        x + child.actualWidth + margin < left ||
        y + child.actualHeight + margin < top;
    }
  };
}

/** What the display shows of a component, in the units of its children. */
function seenBox(component: Component): { left: number; top: number; right: number; bottom: number } {
  const { width, height } = displaySize;
  const corners = [
    component.globalToLocal(0, 0),
    component.globalToLocal(width, 0),
    component.globalToLocal(0, height),
    component.globalToLocal(width, height),
  ];
  const xs = corners.map(corner => corner.x - component.contentX);
  const ys = corners.map(corner => corner.y - component.contentY);
  return {
    left: Math.min(...xs),
    top: Math.min(...ys),
    right: Math.max(...xs),
    bottom: Math.max(...ys),
  };
}
