import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import { whileOpen } from './while-open';

const event = CmdActivityTypeEnum.luckyStar;

export default {
  luckStar: {
    open: whileOpen(event, () => DI.CtrlMgr.getCtrlLuckStar(({ luckStarMian }) => luckStarMian.load())),
    isLit: () => !!DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(event)?.redPoint.some(({ number }) => number),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
  },
} satisfies Entries;
