import { Component } from '#platform/ui/component';
import { Controller } from '#platform/ui/controller';
import type { ComponentData } from '#platform/ui/design-data';
import { findDesign, splitAddress } from '#platform/ui/factory';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';

/** Controllers of shared rows that only other screens use: the player's own rank, camp, HP and real reinforcements. */
const elsewhere = new Set(['我的排名', '阵营', '显示血量', '真援军']);

/** Finds rows with pages that their screen never selects, so that players never see them. */
export class IdlePages {
  private readonly turned = new WeakSet<Controller>();
  /** Whether a screen has set a controller, by row and controller name. */
  private readonly known = new Map<string, boolean>();

  constructor() {
    const { turned } = this;
    const property = Object.getOwnPropertyDescriptor(Controller.prototype, 'selectedIndex')!;
    // Not a mock: a mock would retain every controller that it was called on.
    Object.defineProperty(Controller.prototype, 'selectedIndex', {
      ...property,
      set(this: Controller, index: number) {
        turned.add(this);
        property.set!.call(this, index);
      },
    });
  }

  /**
   * Records the controllers in rows of the screen's own package. Shared rows may have pages that a screen doesn't need.
   */
  look(object: UIObject, packageName: string): void {
    if (!(object instanceof Component)) return;
    if (object.parent instanceof List && splitAddress(object.name).packageName === packageName) {
      this.lookAtRow(object);
    }
    for (const child of object.children) this.look(child, packageName);
  }

  private lookAtRow(row: Component): void {
    const design = findDesign(row.name);
    if (!design) return;
    for (const [name, controller] of row.controllers) {
      if (name === 'button' || elsewhere.has(name) || !changesSomething(design, name)) continue;
      const key = `${row.name}: ${name}`;
      this.known.set(key, this.known.get(key) || this.turned.has(controller));
    }
  }

  list(): string[] {
    return [...this.known].filter(([, isTurned]) => !isTurned).map(([key]) => key);
  }
}

function changesSomething({ children }: ComponentData, controller: string): boolean {
  return children.some(child => child.shownOn?.[controller] || child.changes?.[controller]);
}
