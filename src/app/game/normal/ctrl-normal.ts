import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { NormalInfoType } from '#app/enum/help-text';
import { NormalInfo } from './normal-info';
import { NormalHeroStrongerMain } from './stronger/normal-hero-stronger-main';

/** Helps the player on: explains features and shows how to grow stronger. */
export class CtrlNormal extends CtrlBehavior {
  declare static readonly instance: CtrlNormal;

  /** How heroes grow stronger. `load` takes the page to begin with. */
  readonly normalHeroStrongerMain = this.createUI(NormalHeroStrongerMain);
  private readonly normalInfo = this.createUI(NormalInfo);

  /** Explains a feature. */
  showInfoDialog(type: NormalInfoType): void {
    this.normalInfo.load(type);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlNormal: CtrlNormal;
  }
}
