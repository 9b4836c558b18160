import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { FW } from '#framework/fw';
import { running } from './model-mine';

/** Its state while a season is settled. */
const settling = 30;

export default {
  baoshikuangchang: {
    badge: 'RDMineAll',
    when: () => FW.G_W('全天开启'),
    obstacle({ mine: { status } }) {
      if (status === running) return undefined;
      return status === settling ? '【宝石矿场】结算中' : '【宝石矿场】跨服服务器未开启';
    },
    group: () => ServerGroupType.mine,
    open: () => DI.CtrlMgr.getCtrlMine(mine => mine.openPanelByKey('main')),
  },
} satisfies Contests;
