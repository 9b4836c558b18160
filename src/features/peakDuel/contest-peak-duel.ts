import { ServerGroupType } from '#app/enum/server-group';
import type { Contests, ContestTimes } from '#app/game/contest/contest';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';

const preparing = 1;
/** Nobody is let in during the last half hour of a day. */
const lastEntry = 1800;
const preparingText = '新赛季准备中';

const isPreparing = ({ peakDuel }: ContestTimes): boolean => peakDuel.status === preparing;

export default {
  PeakDuel: {
    badge: 'RDPeakDuel',
    when: times => FW.G_W(isPreparing(times) ? preparingText : '全天开启'),
    obstacle(times) {
      const now = TimeUtil.now();
      if (TimeUtil.getNextDay12(now) - now <= lastEntry * 1000) return '当前时间不可挑战';
      return isPreparing(times) ? preparingText : undefined;
    },
    group: () => ServerGroupType.peakDuel,
  },
} satisfies Contests;
