import type { Point } from '#platform/point';
import type { Component } from '#platform/ui/component';
import { makeDraggable } from '#platform/ui/drag';
import type { UIEvent } from '#platform/ui/ui-event';
import type { UIObject } from '#platform/ui/ui-object';
import { places } from './arena-teams';

/** Maximum distance between finger and drop point, in pixels, in each direction. */
const reach = 60;
/** Height of the drop point, as a share of the slot's height. */
const dropPointHeight = 0.7;
/** Offset in pixels between the drawn frame and the area for dragged heroes. */
const frameShift = 50;

interface DragListener {
  /** Called when a hero was dropped on another position. */
  swap(from: number, to: number): void;
  /** Called when a hero is picked up or dropped. */
  carry(place: number, isCarried: boolean): void;
}

/** Drag and drop of heroes between the positions of a team. */
export class SlotDrag {
  /** Positions of the slots while they aren't dragged, and their drop points on the stage. */
  private readonly homes: ReadonlyMap<number, Point & { dropPoint: Point }>;

  constructor(
    private readonly com: Component,
    private readonly listener: DragListener,
  ) {
    this.homes = new Map(
      places.map(place => {
        const slot = this.slotAt(place);
        const dropPoint = slot.localToGlobal(slot.width / 2, slot.height * dropPointHeight);
        return [place, { x: slot.x, y: slot.y, dropPoint }];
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
    const { dropPoint } = this.homes.get(place)!;
    return Math.abs(dropPoint.x - finger.x) <= reach && Math.abs(dropPoint.y - finger.y) <= reach;
  }
}
