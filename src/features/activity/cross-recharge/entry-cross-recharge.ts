import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { untilLastDay } from '#app/game/main-ui/entries/until-last-day';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum } from '#app/generated/enums';

const event = CmdActivityTypeEnum.crossRecharge;
const open = () => DI.CtrlMgr.getCtrlActivity(({ crossServerRecharge }) => crossServerRecharge.load());

export default {
  CrossRechargeRank: {
    open: whileOpen(event, open),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
    text: untilLastDay,
    offer: {
      order: 3,
      async find() {
        const isRunning = !!DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(event);
        if (!DI.CtrlMgr.CtrlGuide.isFinishAll() || !isRunning) return undefined;
        const activities = await DI.CtrlMgr.getCtrlActivity();
        return () => activities?.crossServerRecharge.load();
      },
    },
  },
} satisfies Entries;
