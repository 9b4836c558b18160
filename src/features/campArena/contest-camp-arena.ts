import { DI } from '#app/controller/di';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

export default {
  zhenyingjingji: {
    badge: 'RDCampArenaAll',
    when: () => FW.G_W('全天开启'),
    // Only its inner screens need a connection to the other servers.
    open: () => DI.CtrlMgr.getCtrlCampArena(arena => arena.openMain()),
    coversHub: true,
  },
} satisfies Contests;
