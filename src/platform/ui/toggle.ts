import { Button } from './button';
import { defineClass } from './factory';
import type { UIEvent } from './ui-event';

/** A switch or check box. Raises `changed` when a tap changes it. */
export class Toggle extends Button {
  protected override clicked(event: UIEvent): void {
    super.clicked(event);
    this.selected = !this.selected;
    this.emit('changed');
  }
}

defineClass('toggle', Toggle);
