import type { Component } from './component';
import { displaySize } from './display-size';

/**
 * Skips drawing children outside of the display, for maps with hundreds of cells. Moving such a map costs nothing per
 * cell.
 *
 * ```ts
 * cullChildren(map.tm('cells', Component));
 * ```
 *
 * @param margin - how far the drawing of a child may reach beyond its box, in UI units
 */
export function cullChildren(component: Component, margin = 100): void {
  const { view } = component;
  view.enableRenderGroup();
  view.onRender = () => {
    const { left, top, right, bottom } = visibleBox(component);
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

/** Returns the visible part of a component, in its children's coordinates. */
function visibleBox(component: Component): { left: number; top: number; right: number; bottom: number } {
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
