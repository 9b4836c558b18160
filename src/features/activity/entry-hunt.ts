/*
 * Takes the light and the end time of the `qianKunPocket` entry from a single event type.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { CmdActivityTypeEnum } from '#app/generated/enums';

const { universeTreasure } = CmdActivityTypeEnum;

export default {
  qianKunPocket: {
    // Missing event data and an empty `redPoint` both give false.
    isLit: () => !!DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(universeTreasure)?.redPoint.length,
    end: () => DI.ModelMgr.ModelAct.getActEndTime(universeTreasure),
  },
} satisfies Entries;
