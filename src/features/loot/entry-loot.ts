/*
 * Entry that opens the wheel screen and carries the three loot badges.
 */
import { DI } from '#app/controller/di';
import type { Entries } from '#app/game/main-ui/entries/entry';

export default {
  DUOBAO: {
    open: () => DI.CtrlMgr.getCtrlLoot(loot => loot.openLayer()),
    badges: ['RDLoot0', 'RDLoot1', 'RDLoot2'],
  },
} satisfies Entries;
