import type { AttributeEffect, Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    guildwarConfigRef: {
      challengeTimes: number;
      /** Number of defeats after which a stronghold can't be attacked any more. */
      pointCrashChallengeCount: number;
      leastMembers: number;
      leastChests: number;
      championTitle: number;
    };
  }

  interface RefRows {
    /** Phases of a war and when they start each week: `week` is the day from 1 for Monday, `hour` the hour. */
    guildwarStatusRef: { refId: number; key: string; time?: { week: number; hour?: number }[] };
    /**
     * Ways to attack a stronghold: 1 to 3 take as many stars, 4 storms a stronghold without stars. `point` is the score
     * for a victory, `effect` the defenders' bonus.
     */
    guildwarPointRef: {
      refId: number;
      diff: string;
      name: string;
      pointWinReward: Goods[];
      point: number;
      effect: AttributeEffect[];
    };
    /** Bonus for attackers of a guild, by the number of times that its fallen strongholds were stormed. */
    guildwarGradeRef: { refId: number; effect: AttributeEffect[] };
    /** Contents of chests. `type`: 1 after a victory, 2 after a draw, 3 after a defeat. */
    guildwarPoolRef: { refId: number; type: number; reward: Goods[] };
    guildwarRankRewardRef: RankReward;
    guildwarShopLevelRef: { level: number; exp: number };
  }
}

export const rules: TableRules = {
  guildwarShopLevelRef: { id: ['level'] },
};
