/*
 * Attaches one badge to `qingmingtaqing` and combines it from five others, of which
 * `RDSweepingDayTabJiaoZiAll` is itself a combination of two.
 */
import type { Entries } from '#app/game/main-ui/entries/entry';
import { anyOf, type BadgeRules } from '#app/game/red-dot/badge-rules';

export default {
  qingmingtaqing: { badges: ['RDSweepingDayAll'] },
} satisfies Entries;

export const badges = {
  RDSweepingDayAll: anyOf(
    'RDSweepingDayTabLogin',
    'RDSweepingDayTabDuiHuan',
    'RDSweepingDayTabJiaoZiAll',
    'RDSweepingDayTabLiBao',
    'RDSweepingDayRecharge',
  ),
  RDSweepingDayTabJiaoZiAll: anyOf('RDSweepingDayTabJiaoZiCaiLiao', 'RDSweepingDayTabJiaoZiZhiZuo'),
} satisfies BadgeRules;
