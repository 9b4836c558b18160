import { DI } from '#app/controller/di';
import { answerTo } from '#app/game/main-ui/entries/answer-to';
import type { Entries } from '#app/game/main-ui/entries/entry';

/** The ladder's state while a season runs. */
const running = 20;

export default {
  TIAN_TI_PAI_WEI: {
    badges: ['RDSky'],
    async askForEnd() {
      const { ModelSky } = DI.ModelMgr;
      await answerTo(tell => ModelSky.cmdServerGroupFunctionReqMsg(tell));
      return ModelSky.ladder.status === running ? ModelSky.ladder.endTime : undefined;
    },
  },
} satisfies Entries;
