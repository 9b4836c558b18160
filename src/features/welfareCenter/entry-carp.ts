import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { untilLastDay } from '#app/game/main-ui/entries/until-last-day';

/** Seconds between the draw of the main prize and the end of the event. */
const resultTime = 30 * 60;

export default {
  WeekendFish: {
    open: () =>
      DI.CtrlMgr.getCtrlWelfareCenter(({ WelfareCenterMain }) =>
        WelfareCenterMain.load(eCARD_FUNCTION_TYPE.WeekendFish),
      ),
    badges: ['RDJinLi'],
    end: ({ endTime }) => endTime && endTime - resultTime,
    text: untilLastDay,
  },
} satisfies Entries;
