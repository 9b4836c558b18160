import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ActivityCenterMain, type ActivityCenterPage } from './activity-center-main';

/** The packs that are on sale all the time, and gifts for players who come back to buy some. */
export class CtrlActivityCenter extends CtrlBehavior {
  declare static readonly instance: CtrlActivityCenter;

  readonly ActivityCenterMain = this.createUI(ActivityCenterMain);

  /** Opens it, on this page if the player has come far enough for it. */
  async showLayerActivityCenterMain(toPage?: ActivityCenterPage): Promise<void> {
    await DI.ModelMgr.ModelAct.requestCmdAccumulativeDayInfo();
    this.ActivityCenterMain.load({ toPage });
  }
}

DI.CtrlMgr.initCtrl(CtrlActivityCenter);

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlActivityCenter: CtrlActivityCenter;
  }
}
