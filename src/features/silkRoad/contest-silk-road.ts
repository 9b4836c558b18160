/*
 * Registers the silk road as a contest, with its opening hours, server group and way in.
 */
import { DI } from '#app/controller/di';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

export default {
  silkroad: {
    badge: 'RDSilkAll',
    when: () => FW.G_W('全天开启'),
    // Undefined means open; a text is the reason for refusing.
    closedReason: ({ silk }) =>
      silk.status === GroupStatus.running ? undefined : '【丝绸之路】跨服服务器未开启',
    group: () => ServerGroupType.silk,
    open: toHunt => DI.CtrlMgr.getCtrlsilkRoad(road => road.openMainPanel(toHunt === true)),
  },
} satisfies Contests;
