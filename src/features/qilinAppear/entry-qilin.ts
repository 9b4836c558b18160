/*
 * Puts the event on the main screen with its combined red dot and an end time in seconds, asked
 * from the server.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { toPromise } from '#app/game/main-ui/entries/to-promise';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';

export default {
  lieyanqilin: {
    open: openIfVisible('lieyanqilin', () => DI.CtrlMgr.getCtrlqilinAppear(event => event.openMain())),
    badges: ['RDKyLinAll'],
    async askForEnd() {
      const { ModelQilinAppear } = DI.ModelMgr;
      const answer = await toPromise(tell => ModelQilinAppear.CmdKyLinZhenLingInfoReqMsgCallBack(tell));
      // An answer of 90000 ms gives 90; a missing answer is passed on as `undefined`.
      return answer && Number(answer.endTime) / 1000;
    },
  },
} satisfies Entries;
