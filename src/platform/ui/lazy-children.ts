import type { Component } from './component';
import type { ChildData, ComponentData } from './design-data';
import { isOnPage } from './page-effects';
import type { UIObject } from './ui-object';

type MakeChild = (parent: Component, data: ChildData, index: number) => UIObject | undefined;

/**
 * Children of a component that aren't created yet, since no page has shown them. Each is created when it becomes
 * visible or when code accesses it, because designs contain far more than a player gets to see.
 */
export class LazyChildren {
  /**
   * @param made - the children created so far, by their index in the design
   * @param waiting - indexes in the design of the children to create
   */
  constructor(
    private readonly component: Component,
    private readonly design: ComponentData,
    private readonly made: (UIObject | undefined)[],
    private readonly waiting: Set<number>,
    private readonly makeChild: MakeChild,
  ) {}

  /** Creates the children that are visible on the current pages. */
  createVisible(): void {
    const { controllers } = this.component;
    for (const place of this.waiting) {
      if (canBeSeen(this.design.children[place], controllers)) this.make(place);
    }
  }

  /** Creates the children with this name. */
  createNamed(name: string): void {
    for (const place of this.waiting) if (this.design.children[place].name === name) this.make(place);
  }

  createAll(): void {
    for (const place of this.waiting) this.make(place);
  }

  private make(place: number): void {
    const { component, design } = this;
    this.waiting.delete(place);
    const child = this.makeChild(component, design.children[place], this.indexOf(place));
    this.made[place] = child;
    if (!child) return;
    component.growChild(child, component.width - design.width, component.height - design.height);
    component.pageEffects.get(child)?.apply(component.controllers);
  }

  /** Returns the index right above the nearest created child that lies below it in the design. */
  private indexOf(place: number): number {
    const { present } = this.component;
    for (let below = place - 1; below >= 0; below--) {
      const index = present.indexOf(this.made[below]!);
      if (index >= 0) return index + 1;
    }
    return 0;
  }
}

/** Whether a child is visible on the current pages. */
export function canBeSeen({ hidden, shownOn }: ChildData, controllers: Component['controllers']): boolean {
  return !hidden && (!shownOn || isOnPage(shownOn, controllers));
}
