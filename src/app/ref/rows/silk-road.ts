import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** Rewards for the ranks of a silk road ranking. */
interface PlaceRow extends RankReward {
  refId: number;
}

/** An offering at an altar: a setting of `silkConfigRef`. */
export interface Offering {
  refId: number;
  name: string;
  cost: Goods;
  incense: number;
  reward: Goods[];
}

/** Bonus on the silk road's income from this amount of incense on, in percent. */
export interface Blessing {
  incense: number;
  bonus: number;
}

/** Reward for all participants of a server, once the server has done this damage to the golden camel. */
export interface SharedPrize {
  damage: number;
  reward: Goods[];
}

declare module '../ref-rows' {
  interface Settings {
    silkConfigRef: {
      sceneNumber: number;
      walkTimesLimit: number;
      /** In seconds, like `protectTime`. */
      walkTimeRecover: number;
      protectTime: number;
      interceptTimes: number;
      interceptRatio: number;
      pickUpReward: Goods[];
      pickUpAllNeedVip: number;
      pickUpAllTimes: number;
      /** Probability, in thousandths, that a camel rises two grades at once during `luckHours`. */
      luckEffect: Goods[];
      luckHours: number[];
      bossTimes: number;
      serverDamageReward: SharedPrize[];
      worshipTimes: number;
      worshipOfferings: Offering[];
      worshipBlessings: Blessing[];
    };
  }

  interface RefRows {
    silkCamelRef: { level: number; name: string; time: number; reward: Goods[]; consume: Goods[] };
    silkBossRef: {
      refId: number;
      name: string;
      /** A fifth of its total HP. */
      hp: number;
      monsterRefId: number;
      challengeReward: Goods[];
      killReward: Goods[];
    };
    silkRecordRef: { refId: number; showDetail: number; detailText: string };
    silkRewardRankRef: PlaceRow;
    silkInterceptRankRef: PlaceRow;
    silkBossRankRef: PlaceRow;
  }
}

export const rules: TableRules = {
  silkCamelRef: { id: ['level'] },
};
