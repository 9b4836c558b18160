import type { Component } from '#platform/ui/component';
import type { UIObject } from '#platform/ui/ui-object';

/** A place on the battlefield, with what a fighter finds there. */
export interface Slot {
  com: Component;
  /** Numbers float there, over all fighters. Its upper left corner lies above the head of whoever stands here. */
  air: Component;
  /** Between the fighter's feet. */
  pos: Component;
  shadow: UIObject;
  hp: Component;
  /** As many times as large as others is who stands here. */
  size: number;
}
