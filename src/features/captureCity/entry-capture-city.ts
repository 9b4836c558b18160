import { DI } from '#app/controller/di';
import { answerTo } from '#app/game/main-ui/entries/answer-to';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  gongchengluedi: {
    badges: ['RDCaptureCityAll'],
    askForEnd: async () =>
      (await answerTo(tell => DI.ModelMgr.ModelCaptureCity.cmdServerGroupFunctionReqMsg(tell)))?.endTime,
  },
} satisfies Entries;
