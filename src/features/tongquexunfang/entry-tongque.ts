import { DI } from '#app/controller/di';
import { answerTo } from '#app/game/main-ui/entries/answer-to';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { openIfVisible } from '#app/game/main-ui/entries/while-open';

export default {
  tongquexunfang: {
    open: openIfVisible('tongquexunfang', ({ parameter }) =>
      DI.CtrlMgr.getCtrlTongQueXunFang(({ tongQueXunFangMain }) =>
        tongQueXunFangMain.load(Number(parameter ?? 0)),
      ),
    ),
    badges: ['RDTongQueAll', 'RDTongQueXunFangDailyTask'],
    askForEnd: async () =>
      (await answerTo(tell => DI.ModelMgr.ModelTongQueXunFang.getTongQueInfo(tell)))?.endTime,
  },
} satisfies Entries;
