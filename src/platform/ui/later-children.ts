import type { Component } from './component';
import type { ChildData, ComponentData } from './design-data';
import { isOnPage } from './page-effects';
import type { UIObject } from './ui-object';

type MakeChild = (parent: Component, data: ChildData, index: number) => UIObject | undefined;

/**
 * The children of a component that its pages have not shown yet. Each is made when one does, or when code asks for it:
 * a design holds far more than a player gets to see.
 */
export class LaterChildren {
  /**
   * @param made - the others, by their places in the design
   * @param waiting - the places of these
   */
  constructor(
    private readonly component: Component,
    private readonly design: ComponentData,
    private readonly made: (UIObject | undefined)[],
    private readonly waiting: Set<number>,
    private readonly makeChild: MakeChild,
  ) {}

  /** Makes those that can be seen now. */
  makeSeen(): void {
    const { controllers } = this.component;
    for (const place of this.waiting) {
      if (canBeSeen(this.design.children[place], controllers)) this.make(place);
    }
  }

  /** Makes those of this name, if there are any. */
  makeNamed(name: string): void {
    for (const place of this.waiting) if (this.design.children[place].name === name) this.make(place);
  }

  makeAll(): void {
    for (const place of this.waiting) this.make(place);
  }

  private make(place: number): void {
    const { component, design } = this;
    this.waiting.delete(place);
    const child = this.makeChild(component, design.children[place], this.indexOf(place));
    this.made[place] = child;
    if (!child) return;
    component.letGrow(child, component.width - design.width, component.height - design.height);
    component.pageEffects.get(child)?.apply(component.controllers);
  }

  /** Right above the one that the design has below it. */
  private indexOf(place: number): number {
    const { present } = this.component;
    for (let below = place - 1; below >= 0; below--) {
      const index = present.indexOf(this.made[below]!);
      if (index >= 0) return index + 1;
    }
    return 0;
  }
}

/** Whether a designed child is seen while its component is. */
export function canBeSeen({ hidden, shownOn }: ChildData, controllers: Component['controllers']): boolean {
  return !hidden && (!shownOn || isOnPage(shownOn, controllers));
}
