/*
 * Hangs the opening, the light and the end time of `luckStar` on one event type. The screen is
 * loaded through `CtrlLuckStar`, not `CtrlActivity`.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { waitsIn } from './waits-in';
import { whileOpen } from './while-open';

const event = CmdActivityTypeEnum.luckyStar;

export default {
  luckStar: {
    open: whileOpen(event, () => DI.CtrlMgr.getCtrlLuckStar(({ luckStarMian }) => luckStarMian.load())),
    isLit: () => waitsIn(event),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
  },
} satisfies Entries;
