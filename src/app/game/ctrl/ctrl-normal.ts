import { CtrlBehavior } from '../ctrl-behavior';
import type { NormalInfoType } from '../enum/help-text';
import { NormalHeroStrongerMain } from '../hero/stronger/normal-hero-stronger-main';
import { NormalInfo } from '../normal/normal-info';

/** Helps the player on: explains features and shows how to grow stronger. */
export class CtrlNormal extends CtrlBehavior {
  static override __cname = 'CtrlNormal';
  declare static readonly instance: CtrlNormal;

  /** How heroes grow stronger. `load` takes the page to begin with. */
  readonly normalHeroStrongerMain = this.createUI(NormalHeroStrongerMain);
  private readonly normalInfo = this.createUI(NormalInfo);

  /** Explains a feature. */
  showInfoDialog(type: NormalInfoType): void {
    this.normalInfo.load(type);
  }
}

declare module '../../controller/ctrl-mgr' {
  interface Controllers {
    CtrlNormal: CtrlNormal;
  }
}
