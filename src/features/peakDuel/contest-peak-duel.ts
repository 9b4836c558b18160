/*
 * Describes the duel as a contest: its badge, time text, reason for being closed, server group,
 * and how to open it.
 */
import { DI } from '#app/controller/di';
import { ServerGroupType } from '#app/enum/server-group';
import type { Contests, ContestTimes } from '#app/game/contest/contest';
import { FW } from '#framework/fw';
import { isTooLate, tooLateText } from './closing-time';
import { preparing } from './model-peak-duel';

const preparingText = '新赛季准备中';

const isPreparing = ({ peakDuel }: ContestTimes): boolean => peakDuel.status === preparing;

export default {
  PeakDuel: {
    badge: 'RDPeakDuel',
    when: times => FW.G_W(isPreparing(times) ? preparingText : '全天开启'),
    closedReason(times) {
      // Closing time is checked first, so its text wins even while a season is being prepared.
      if (isTooLate()) return tooLateText;
      return isPreparing(times) ? preparingText : undefined;
    },
    group: () => ServerGroupType.peakDuel,
    // Any page other than 1 opens the normal race.
    open: page => DI.CtrlMgr.getCtrlPeakDuel(duel => duel.showRace(page === 1 ? 1 : 0)),
  },
} satisfies Contests;
