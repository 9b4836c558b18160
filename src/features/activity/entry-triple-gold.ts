import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  sanBeiyuanbao: {
    open: () => DI.CtrlMgr.getCtrlActivity(({ activityTripleTreasure }) => activityTripleTreasure.load()),
  },
} satisfies Entries;
