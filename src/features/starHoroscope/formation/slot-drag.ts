import type { Component } from '#platform/ui/component';
import { makeDraggable } from '#platform/ui/drag';
import type { UIObject } from '#platform/ui/ui-object';

interface Slot {
  /** Invisible handle above the hero that the player drags. */
  grip: UIObject;
  hero: UIObject;
}

const aboveAll = 1;

/**
 * Lets the player drag heroes between slots.
 *
 * @param canTake - whether a slot has a hero
 * @param drop - called when a hero is dropped on another slot
 */
export function dragBetween(
  slots: readonly Slot[],
  bounds: Component,
  canTake: (from: number) => boolean,
  drop: (from: number, to: number) => void,
): void {
  for (const [from, { grip, hero }] of slots.entries()) {
    const home = { x: grip.x, y: grip.y };
    let isCarried = false;
    makeDraggable(grip, { bounds });
    grip.setOn('dragStart', () => {
      isCarried = canTake(from);
      hero.sortingOrder = isCarried ? aboveAll : 0;
    });
    grip.setOn('dragMove', () => {
      if (isCarried) hero.setPosition(grip.x, grip.y);
    });
    grip.setOn('dragEnd', () => {
      const to = slots.findIndex((other, at) => at !== from && isOver(grip, other.hero));
      hero.sortingOrder = 0;
      for (const object of [grip, hero]) object.setPosition(home.x, home.y);
      if (isCarried && to >= 0) drop(from, to);
    });
  }
}

function isOver(carried: UIObject, slot: UIObject): boolean {
  const reach = carried.width / 2;
  return Math.abs(slot.x - carried.x) <= reach && Math.abs(slot.y - carried.y) <= reach;
}
