import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

export default {
  CrossRechargeRank: {
    // On its last day the rewards are given out.
    text(secondsLeft) {
      const left = secondsLeft - TimeUtil.S_DayTime;
      return left > 0 ? TimeUtil.timeSec2HMSStrAct2(left) : FW.G_W('已结束');
    },
    offer: {
      place: 3,
      async open() {
        const isRunning = !!DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(CmdActivityTypeEnum.crossRecharge);
        if (!DI.CtrlMgr.CtrlGuide.isFinishAll() || !isRunning) return;
        await DI.CtrlMgr.getCtrlActivity(activities => activities.crossServerRecharge.load());
      },
    },
  },
} satisfies Entries;
