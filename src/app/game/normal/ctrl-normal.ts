import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { NormalInfoType } from '#app/enum/help-text';
import { NormalInfo } from './normal-info';
import { NormalHeroStrongerMain } from './stronger/normal-hero-stronger-main';

/** Help texts, and the guide to stronger heroes. */
export class CtrlNormal extends CtrlBehavior {
  declare static readonly instance: CtrlNormal;

  /** Guide to stronger heroes. `load` takes the page to begin with. */
  readonly normalHeroStrongerMain = this.createUI(NormalHeroStrongerMain);
  private readonly normalInfo = this.createUI(NormalInfo);

  /** Shows the help text of a feature. */
  showInfoDialog(type: NormalInfoType): void {
    this.normalInfo.load(type);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlNormal: CtrlNormal;
  }
}
