/*
 * Button entry of the lucky star wheel. The tap, the light and the end time all depend on the same
 * event type, and the tap handler is wrapped in whileOpen.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { hasUnclaimed } from '../has-unclaimed';

const event = CmdActivityTypeEnum.luckyStar;

export default {
  luckStar: {
    open: whileOpen(event, () => DI.CtrlMgr.getCtrlLuckStar(({ luckStarMian }) => luckStarMian.load())),
    isLit: () => hasUnclaimed(event),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
  },
} satisfies Entries;
