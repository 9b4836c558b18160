import { FW } from '#framework/fw';
import { notOpenText } from '../../controller/placeholder';
import { CtrlBehavior } from '../ctrl-behavior';
import { FloatingText } from './floating-text';

/** Tells the player what has just happened. */
export class CtrlTip extends CtrlBehavior {
  static override __cname = 'CtrlTip';
  declare static readonly instance: CtrlTip;

  private readonly tip = new FloatingText({ url: 'ui://提示/组件_提示_飘字', interval: 100, life: 1300 });

  /** Shows a floating text, `offset` below the middle of the display. */
  showTip(text: string, offset?: number): void {
    this.tip.show(text, offset);
  }

  showNotOpen(): void {
    this.showTip(FW.G_W(notOpenText));
  }
}

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlTip: CtrlTip;
  }
}
