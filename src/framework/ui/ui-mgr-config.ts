import { Component } from '#platform/ui/component';
import { Shape } from '#platform/ui/shape';
import { ScriptObject } from '../script-object';
import type { AnyView } from './ui-base';

/** What the application decides about all screens together. */
export class UIMgrConfig extends ScriptObject {
  static readonly instance = new UIMgrConfig();

  private background: Component | undefined;

  /** Puts views in the order in which they are drawn. Those that it finds equal stay as they were opened. */
  sortUI(a: AnyView, b: AnyView): number {
    return a.proxy.sortOrder - b.proxy.sortOrder;
  }

  /** What dims everything below the topmost dialog. */
  getBackground(): Component {
    if (!this.background) {
      this.background = new Component();
      this.background.name = 'background';
      this.background.opaque = true;
      this.background.setBackground(new Shape('dim'));
    }
    return this.background;
  }
}
