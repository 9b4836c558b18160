import type { AttributeEffect, Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

declare module '../ref-rows' {
  interface Settings {
    guildwarConfigRef: {
      challengeTimes: number;
      /** After so many defeats a stronghold is left alone. */
      pointCrashChallengeCount: number;
      leastMembers: number;
      leastChests: number;
      championTitle: number;
    };
  }

  interface RefRows {
    /** The phases of a war, and when in the week each of them begins: on a day from 1 for Monday on, at an hour. */
    guildwarStatusRef: { refId: number; key: string; time?: { week: number; hour?: number }[] };
    /**
     * The ways to attack a stronghold: 1 to 3 take as many stars, 4 storms one that has none left. A victory wins so many
     * `point`s, and `effect` is what its defenders gain.
     */
    guildwarPointRef: {
      refId: number;
      diff: string;
      name: string;
      pointWinReward: Goods[];
      point: number;
      effect: AttributeEffect[];
    };
    /** What those gain who attack a guild, by how often its fallen strongholds were stormed. */
    guildwarGradeRef: { refId: number; effect: AttributeEffect[] };
    /** What chests hold. `type`: 1 after a victory, 2 after a draw, 3 after a defeat. */
    guildwarPoolRef: { refId: number; type: number; reward: Goods[] };
    guildwarRankRewardRef: RankReward;
    guildwarShopLevelRef: { level: number; exp: number };
  }
}

export const rules: TableRules = {
  guildwarShopLevelRef: { id: ['level'] },
};
