/*
 * Describes the gem mine as a contest: its badge, hours, server group, way in and the reason it is
 * closed, if any.
 */
import { DI } from '#app/controller/di';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';

export default {
  baoshikuangchang: {
    badge: 'RDMineAll',
    when: () => FW.G_W('全天开启'),
    // `undefined` means that nothing closes it. Any status other than running or settling counts
    // as the cross-server not being open.
    closedReason({ mine: { status } }) {
      if (status === GroupStatus.running) return undefined;
      return status === GroupStatus.settling ? '【宝石矿场】结算中' : '【宝石矿场】跨服服务器未开启';
    },
    group: () => ServerGroupType.mine,
    open: () => DI.CtrlMgr.getCtrlMine(mine => mine.openPanelByKey('main')),
  },
} satisfies Contests;
