import { GroupStatus } from '#app/enum/server-group';
import type { Int64 } from '#framework/proto/int64';
import { clearReports } from '#sandbox/battle/battle-archive';
import { everyWeeks } from '#sandbox/contests/calendar';
import { contest } from '#sandbox/contests/contest';
import { rewardRanks } from '#sandbox/contests/rewards';
import { places, type Scores } from '#sandbox/contests/scores';
import { rows } from '#sandbox/core/tables';

const closed = 0;

/** Event under which the reports are stored. */
export const archive = 'server boss';

/** A season in which players of all servers fight the same boss. */
export interface BossSeason {
  /** Number of attacks by player. */
  attacks: Record<Int64, number | undefined>;
  /** Highest damage in one attack by player. */
  best: Scores;
  /** Ids of these attacks' reports by player. */
  battles: Record<Int64, string[] | undefined>;
}

export const serverBoss = contest('server boss', {
  calendar: everyWeeks(1, [
    { status: GroupStatus.open, day: 3 },
    { status: closed, day: 6, hour: 22 },
  ]),
  season: (): BossSeason => ({ attacks: {}, best: {}, battles: {} }),

  begins({ world, stage, season }) {
    if (stage.status === GroupStatus.open) {
      clearReports(world, archive);
      return;
    }
    rewardRanks(world, places(season.best), rows('bossServerRankRef').rows, place => ({
      title: '全服首领排名奖励',
      content: `巨兽已经离去，主公本期伤害名列第${place}名，特奉上奖励。`,
    }));
  },
});
