import type { Component } from './component';
import type { FlowData } from './design-data';

/** Puts a component's visible children side by side, or one below the other, in its box. */
export function lineUp(component: Component, { direction, gap, align }: FlowData): void {
  const shown = component.children.filter(child => child.shown);
  const isRow = direction === 'row';
  const lengths = shown.map(child => (isRow ? child.width : child.height));
  const total = lengths.reduce((sum, length) => sum + length, 0) + gap * Math.max(shown.length - 1, 0);
  const room = (isRow ? component.width : component.height) - total;
  let at = { start: 0, centre: room / 2, end: room }[align];
  shown.forEach((child, index) => {
    if (isRow) child.x = at;
    else child.y = at;
    at += lengths[index] + gap;
  });
}
