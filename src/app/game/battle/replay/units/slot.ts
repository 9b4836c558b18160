import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

/** A position in the formation, with the components that each fighter there uses. */
export interface Slot {
  com: Component;
  /** Container of floating numbers, above all fighters. Its upper left corner is above the fighter's head. */
  air: Component;
  /** Point between the fighter's feet. */
  pos: Component;
  shadow: UIObject;
  hp: Component;
  /** Scale of the fighter compared to normal ones. */
  size: number;
}
