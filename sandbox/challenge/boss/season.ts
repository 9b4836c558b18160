import { GroupStatus } from '#app/enum/server-group';
import type { Int64 } from '#framework/proto/int64';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardPlaces } from '#sandbox/contests/rewards';
import { places, type Scores } from '#sandbox/contests/scores';
import { rows } from '#sandbox/core/tables';

const gone = 0;

/** Keeps the reports of a period. */
export const archive = 'server boss';

/** A period in which all servers fight one boss. */
export interface BossSeason {
  /** How often everybody has attacked. */
  attacks: Record<Int64, number | undefined>;
  /** The most harm that everybody has done with one attack. */
  best: Scores;
  /** The battles of those attacks. */
  battles: Record<Int64, string[] | undefined>;
}

export const serverBoss = contest('server boss', {
  calendar: everyWeeks(1, [
    { status: GroupStatus.open, day: 3 },
    { status: gone, day: 6, hour: 22 },
  ]),
  season: (): BossSeason => ({ attacks: {}, best: {}, battles: {} }),

  begins({ world, stage, season }) {
    if (stage.status === GroupStatus.open) {
      clearReports(world, archive);
      return;
    }
    rewardPlaces(world, places(season.best), rows('bossServerRankRef').rows, place => ({
      title: '全服首领排名奖励',
      content: `巨兽已经离去，主公本期伤害名列第${place}名，特奉上奖励。`,
    }));
  },
});
