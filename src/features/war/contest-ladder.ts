/*
 * Describes the ladder as a contest: its badge, its status text, the server group it needs and how
 * it opens.
 */
import { DI } from '#app/controller/di';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type { Contests } from '#app/game/contest/contest';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

export default {
  TIAN_TI_PAI_WEI: {
    badge: 'RDSky',
    when({ ladder }) {
      // `endTime` is in seconds, the clock in milliseconds. Rounding up shows 1 for the last 0.2
      // seconds instead of ending early.
      const left = Math.ceil(ladder.endTime - TimeUtil.now() / 1000);
      if (left <= 0 || ladder.status !== GroupStatus.running) return FW.G_W('活动未开启');
      return `${TimeUtil.timeSec2HMSStrAct(left)}  ${FW.G_W('后结束')}`;
    },
    // Between two seasons the ladder opens without a connection to its server group.
    group: ({ ladder }) => (ladder.status === GroupStatus.running ? ServerGroupType.ladder : undefined),
    open: () => DI.CtrlMgr.getCtrlWar(({ skyRankMain }) => skyRankMain.load()),
  },
} satisfies Contests;
