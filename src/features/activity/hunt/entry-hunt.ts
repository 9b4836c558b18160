/*
 * Ties the treasure hunt's entry to its event: opening goes through whileOpen, the light shows
 * unclaimed rewards, and the end comes from the activity model.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileOpen } from '#app/game/main-ui/entries/while-open';
import { CmdActivityTypeEnum, TreasureType } from '#app/generated/enums';
import { hasUnclaimed } from '../has-unclaimed';

const event = CmdActivityTypeEnum.universeTreasure;

/**
 * Passes on no kind but AdvancedTreasure; with undefined the board starts on maps.
 */
export default {
  qianKunPocket: {
    open: whileOpen(event, ({ parameter }) =>
      DI.CtrlMgr.getCtrlQianKunPocket(({ qianKunPocket }) =>
        qianKunPocket.load(parameter === TreasureType.AdvancedTreasure ? parameter : undefined),
      ),
    ),
    isLit: () => hasUnclaimed(event),
    end: () => DI.ModelMgr.ModelAct.getActEndTime(event),
  },
} satisfies Entries;
