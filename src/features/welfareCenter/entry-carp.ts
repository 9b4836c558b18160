import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

/** The carp are caught until half an hour before the event ends. */
const fishingPause = 30 * 60;

export default {
  WeekendFish: {
    open: () =>
      DI.CtrlMgr.getCtrlWelfareCenter(({ WelfareCenterMain }) =>
        WelfareCenterMain.load(eCARD_FUNCTION_TYPE.WeekendFish),
      ),
    badges: ['RDJinLi'],
    end: ({ endTime }) => endTime && endTime - fishingPause,
    // On the last day the rewards are given out.
    text(secondsLeft) {
      const left = secondsLeft - TimeUtil.S_DayTime;
      return left > 0 ? TimeUtil.timeSec2HMSStrAct2(left) : FW.G_W('已结束');
    },
  },
} satisfies Entries;
