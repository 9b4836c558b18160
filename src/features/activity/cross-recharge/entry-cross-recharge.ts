/*
 * Describes the button of the payment ranking and the offer to open its screen unasked. The button
 * opens the screen through `whileOpen`, and its text follows from `end`. The offer uses the same
 * end time but stops a day earlier.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { untilLastDay } from '#app/game/main-ui/entries/until-last-day';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { TimeUtil } from '#app/utils/time-util';

const event = CmdActivityTypeEnum.crossRecharge;
const end = () => DI.ModelMgr.ModelAct.getActEndTime(event);
const open = () => DI.CtrlMgr.getCtrlActivity(({ crossServerRecharge }) => crossServerRecharge.load());

export default {
  CrossRechargeRank: {
    open: whileOpen(event, open),
    end,
    text: untilLastDay,
    offer: {
      order: 3,
      async find() {
        // On the last day the ranking is final.
        const isRunning = end() - TimeUtil.now() / 1000 > TimeUtil.S_DayTime;
        // `end()` is in seconds, hence the division of the current time by 1000. With 30 hours
        // left there is an offer, with exactly 24 or fewer there is none.
        if (!DI.CtrlMgr.CtrlGuide.isFinishAll() || !isRunning) return undefined;
        const activities = await DI.CtrlMgr.getCtrlActivity();
        // Returns a function that opens the screen, so finding an offer does not open anything
        // yet.
        return () => activities?.crossServerRecharge.load();
      },
    },
  },
} satisfies Entries;
