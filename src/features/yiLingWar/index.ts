/*
 * Creates the feature's four screens and registers their controller. Registration happens on
 * import, so this module must be loaded before other code uses DI.CtrlMgr.CtrlYiLingWar; the
 * module declaration at the end only tells TypeScript about that property.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { YiLingWarChapter } from './chapters';
import { YiLingWarMain } from './stages/yi-ling-war-main';
import { YiLingWarChapterReward } from './star-chest';
import { YiLingWarTargetReward } from './target-rewards';

/** Yiling: chapters with ten stages each, and chests for stars. */
export class CtrlYiLingWar extends CtrlBehavior {
  /**
   * Only narrows the type: declare emits no field that could hide an inherited value.
   */
  declare static readonly instance: CtrlYiLingWar;

  readonly yiLingWarChapter = this.createUI(YiLingWarChapter);
  readonly yiLingWarMain = this.createUI(YiLingWarMain);
  readonly yiLingWarChapterReward = this.createUI(YiLingWarChapterReward);
  readonly yiLingWarTargetReward = this.createUI(YiLingWarTargetReward);
}

DI.CtrlMgr.initCtrl(CtrlYiLingWar);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlYiLingWar: CtrlYiLingWar;
  }
}
