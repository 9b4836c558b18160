import { DI } from '#app/controller/di';
import { answerTo } from '#app/game/main-ui/entries/answer-to';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  tongquexunfang: {
    badges: ['RDTongQueAll', 'RDTongQueXunFangDailyTask'],
    askForEnd: async () =>
      (await answerTo(tell => DI.ModelMgr.ModelTongQueXunFang.getTongQueInfo(tell)))?.endTime,
  },
} satisfies Entries;
