/*
 * Entry of the event in the main interface: opens its window if the entry is visible, on the page
 * given as parameter or else page 0, and names its badges.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { toPromise } from '#app/game/main-ui/entries/to-promise';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';

export default {
  tongquexunfang: {
    open: openIfVisible('tongquexunfang', ({ parameter }) =>
      DI.CtrlMgr.getCtrlTongQueXunFang(({ tongQueXunFangMain }) =>
        tongQueXunFangMain.load(Number(parameter ?? 0)),
      ),
    ),
    badges: ['RDTongQueAll', 'RDTongQueXunFangDailyTask'],
    // Gives the end time from the event's info, or `undefined` if there is none.
    askForEnd: async () =>
      (await toPromise(tell => DI.ModelMgr.ModelTongQueXunFang.getTongQueInfo(tell)))?.endTime,
  },
} satisfies Entries;
