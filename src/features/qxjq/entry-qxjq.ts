import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';
import { whileShown } from '#app/game/main-ui/entries/while-open';

export default {
  qunXiongJueQi: {
    open: whileShown('qunXiongJueQi', () => DI.CtrlMgr.getCtrlQXJQ(({ mainLayer }) => mainLayer.load())),
    badges: ['RDQXJQ'],
  },
} satisfies Entries;
