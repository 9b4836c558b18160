import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { HeroRecycleCardConfirm } from './hero-recycle-card-confirm';
import { HeroRecycleConfirm } from './hero-recycle-confirm';
import { HeroRecycleMain } from './hero-recycle-main';
import { HeroRecyclePreview } from './hero-recycle-preview';

/** Controller of the screens where heroes and fragments are turned into other goods. */
export class CtrlHeroRecycle extends CtrlBehavior {
  declare static readonly instance: CtrlHeroRecycle;

  readonly HeroRecycleMain = this.createUI(HeroRecycleMain);
  readonly HeroRecycleConfirm = this.createUI(HeroRecycleConfirm);
  readonly HeroRecycleCardConfirm = this.createUI(HeroRecycleCardConfirm);
  readonly HeroRecyclePreview = this.createUI(HeroRecyclePreview);
}

DI.CtrlMgr.initCtrl(CtrlHeroRecycle);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlHeroRecycle: CtrlHeroRecycle;
  }
}
