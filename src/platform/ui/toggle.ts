import { Button } from './button';
import { defineClass } from './factory';
import type { UIEvent } from './ui-event';

/** A button that a tap switches on or off: switches and check boxes. Tells `changed` when a tap did it. */
export class Toggle extends Button {
  protected override clicked(event: UIEvent): void {
    super.clicked(event);
    this.selected = !this.selected;
    this.emit('changed');
  }
}

defineClass('toggle', Toggle);
