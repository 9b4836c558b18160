import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

/** A place on the battlefield, with what a fighter finds there. */
export interface Slot {
  /** Numbers float above it, also while its fighter is elsewhere. */
  com: Component;
  /** Between the fighter's feet. */
  pos: Component;
  shadow: UIObject;
  hp: Component;
}
