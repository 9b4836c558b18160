import { DI } from '#app/controller/di';
import { answerTo } from '#app/game/main-ui/entries/answer-to';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  lieyanqilin: {
    badges: ['RDKyLinAll'],
    async askForEnd() {
      const { ModelQilinAppear } = DI.ModelMgr;
      const answer = await answerTo(tell => ModelQilinAppear.CmdKyLinZhenLingInfoReqMsgCallBack(tell));
      return answer && Number(answer.endTime) / 1000;
    },
  },
} satisfies Entries;
