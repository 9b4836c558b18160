import { Component } from '#platform/ui/component';
import { Controller } from '#platform/ui/controller';
import type { ComponentData } from '#platform/ui/design-data';
import { findDesign, splitAddress } from '#platform/ui/factory';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';

/** What only other screens with the same rows turn: marks of the own place, a camp's tower, the wounded, the relief. */
const elsewhere = new Set(['我的排名', '阵营', '显示血量', '真援军']);

/** Finds rows whose design shows something by a controller that the screen never turns: players never see it. */
export class IdlePages {
  private readonly turned = new WeakSet<Controller>();
  /** Whether a screen has turned it, by row and controller. */
  private readonly known = new Map<string, boolean>();

  constructor() {
    const { turned } = this;
    const property = Object.getOwnPropertyDescriptor(Controller.prototype, 'selectedIndex')!;
    // A mock would keep every controller that it was called on.
    Object.defineProperty(Controller.prototype, 'selectedIndex', {
      ...property,
      set(this: Controller, index: number) {
        turned.add(this);
        property.set!.call(this, index);
      },
    });
  }

  /** Takes in what a screen shows in rows of its own package: none needs all that the shared ones can do. */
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
