import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { untilLastDay } from '#app/game/main-ui/entries/until-last-day';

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
    text: untilLastDay,
  },
} satisfies Entries;
