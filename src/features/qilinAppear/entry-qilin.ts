import { DI } from '#app/controller/di';
import { answerTo } from '#app/game/main-ui/entries/answer-to';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';

export default {
  lieyanqilin: {
    open: openIfVisible('lieyanqilin', () => DI.CtrlMgr.getCtrlqilinAppear(event => event.openMain())),
    badges: ['RDKyLinAll'],
    async askForEnd() {
      const { ModelQilinAppear } = DI.ModelMgr;
      const answer = await answerTo(tell => ModelQilinAppear.CmdKyLinZhenLingInfoReqMsgCallBack(tell));
      return answer && Number(answer.endTime) / 1000;
    },
  },
} satisfies Entries;
