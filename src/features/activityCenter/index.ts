import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import { ActivityCenterMain, type ActivityCenterPage } from './activity-center-main';

/** Controller of the activity center: packs that are always on sale, and gifts for payments on several days. */
export class CtrlActivityCenter extends CtrlBehavior {
  declare static readonly instance: CtrlActivityCenter;

  readonly ActivityCenterMain = this.createUI(ActivityCenterMain);

  /** Opens the activity center. Pages that are not available to the player yet are replaced by the first one. */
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
