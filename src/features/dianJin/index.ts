/*
 * Registers the controller that opens the gold screen and shows gains as floating text. The screen
 * reaches `showTip` through `DI.CtrlMgr`, which spares it an import of this module and thus a
 * cycle.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { FloatingText } from '#app/game/tip/floating-text';
import { DianJinMain } from './dian-jin-main';

/** Controller of the screen that sells gold. */
export class CtrlDianJin extends CtrlBehavior {
  declare static readonly instance: CtrlDianJin;

  /**
   * One instance serves all gains, so the texts of quick purchases share its interval.
   */
  private readonly gains = new FloatingText({ interval: 100, life: 1300 });

  readonly DianJinMain = this.createUI(DianJinMain);

  showLayerDianJinMain(): void {
    this.DianJinMain.load();
  }

  /** Shows the gold gained as floating text. */
  showTip(text: string, icon: string): void {
    void this.gains.show('ui://点金/组件_点金_所得', { text_msg: text }, 0, icon);
  }
}

// Runs on import. The declaration below adds only the type.
DI.CtrlMgr.initCtrl(CtrlDianJin);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlDianJin: CtrlDianJin;
  }
}
