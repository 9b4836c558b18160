import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { makeDraggable } from '#platform/ui/drag';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import { places } from './arena-teams';

/** How near to a place the finger has to let a hero go. */
const reach = 60;
/** Between the middle of a hero and the ring that he stands on, as a share of a slot's height. */
const aimHeight = 0.7;
/** How far the frame, which is drawn for fingers, lies from where heroes may lie. */
const frameShift = 50;

interface DragListener {
  /** The heroes on two places change them. */
  swap(from: number, to: number): void;
  /** The hero on a place is picked up, or put down. */
  carry(place: number, isCarried: boolean): void;
}

/** Lets the player carry heroes from place to place. */
export class SlotDrag {
  /** Where the slots lie while nobody carries them, and the points on the stage at which fingers aim. */
  private readonly homes: ReadonlyMap<number, Point & { aim: Point }>;

  constructor(
    private readonly com: Component,
    private readonly listener: DragListener,
  ) {
    this.homes = new Map(
      places.map(place => {
        const slot = this.slotAt(place);
        const aim = slot.localToGlobal(slot.width / 2, slot.height * aimHeight);
        return [place, { x: slot.x, y: slot.y, aim }];
      }),
    );
    for (const place of places) this.prepare(place);
  }

  private slotAt(place: number): UIObject {
    return this.com.tm(`item${place}`);
  }

  private prepare(place: number): void {
    const slot = this.slotAt(place);
    const frame = this.com.tm('bg_frame');
    const corner = frame.localToGlobal();
    const { x, y } = slot.parent!.globalToLocal(corner.x, corner.y);
    const { width, height } = frame;
    makeDraggable(slot, { bounds: { x: x + frameShift, y: y + frameShift, width, height } });
    slot.setOn('dragStart', () => {
      slot.parent!.addChild(slot);
      this.listener.carry(place, true);
    });
    slot.setOn('dragEnd', (event: UIEvent) => {
      const home = this.homes.get(place)!;
      slot.setPosition(home.x, home.y);
      this.listener.carry(place, false);
      const target = places.find(other => other !== place && this.isNear(other, event));
      if (target) this.listener.swap(place, target);
    });
  }

  private isNear(place: number, finger: Point): boolean {
    const { aim } = this.homes.get(place)!;
    return Math.abs(aim.x - finger.x) <= reach && Math.abs(aim.y - finger.y) <= reach;
  }
}
