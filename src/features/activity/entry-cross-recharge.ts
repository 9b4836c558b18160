/*
 * Sets how the `CrossRechargeRank` entry opens, counts down and ends. The entry and its offer
 * share one `open` function but guard it differently: the entry through `whileOpen`, the offer
 * through checks of its own.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

const event = CmdActivityTypeEnum.crossRecharge;
const open = () => DI.CtrlMgr.getCtrlActivity(({ crossServerRecharge }) => crossServerRecharge.load());

export default {
  CrossRechargeRank: {
    open: whileOpen(event, open),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
    // On its last day the rewards are given out.
    text(secondsLeft) {
      // Within the last `S_DayTime` seconds `left` is zero or less, so the text reads 已结束 before
      // `end` is reached.
      const left = secondsLeft - TimeUtil.S_DayTime;
      return left > 0 ? TimeUtil.timeSec2HMSStrAct2(left) : FW.G_W('已结束');
    },
    offer: {
      place: 3,
      async open() {
        const isRunning = !!DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(event);
        // The offer gives up silently while a guide is unfinished or the event has no data.
        if (!DI.CtrlMgr.CtrlGuide.isFinishAll() || !isRunning) return;
        await open();
      },
    },
  },
} satisfies Entries;
