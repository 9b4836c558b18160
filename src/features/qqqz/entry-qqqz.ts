import { DI } from '#app/controller/di';
import { answerTo } from '#app/game/main-ui/entries/answer-to';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  qiqinqizong: {
    open: () => DI.CtrlMgr.getCtrlQQQZ(captures => captures.showQQQZMain()),
    badges: ['RDQiQinQiZong'],
    async askForEnd() {
      const answer = await answerTo(tell => DI.ModelMgr.ModelQQQZ.getQiQinQiZongInfo(tell));
      return answer && Number(answer.endTime) / 1000;
    },
  },
} satisfies Entries;
