/*
 * Puts seven captures on the main screen. Loading the end time also refreshes the model's
 * `stageData`, and milliseconds become seconds, so 90000 gives 90.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { toPromise } from '#app/game/main-ui/entries/to-promise';

export default {
  qiqinqizong: {
    open: () => DI.CtrlMgr.getCtrlQQQZ(captures => captures.showQQQZMain()),
    badges: ['RDQiQinQiZong'],
    async askForEnd() {
      const answer = await toPromise(tell => DI.ModelMgr.ModelQQQZ.getQiQinQiZongInfo(tell));
      return answer && Number(answer.endTime) / 1000;
    },
  },
} satisfies Entries;
