import { Component } from '#platform/ui/component';
import { Shape } from '#platform/ui/shape';
import { ScriptObject } from '../script-object';
import type { AnyView } from './ui-base';

/** Settings that apply to all screens. */
export class UIMgrConfig extends ScriptObject {
  static readonly instance = new UIMgrConfig();

  private background: Component | undefined;

  /** Compares the stacking order of two views. Equal views stay in the order opened. */
  sortUI(a: AnyView, b: AnyView): number {
    return a.proxy.sortOrder - b.proxy.sortOrder;
  }

  /** The shade that dims everything below the topmost dialog. */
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
