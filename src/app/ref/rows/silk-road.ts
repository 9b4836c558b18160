import type { Goods, RankReward } from '../row-shapes';
import type { TableRules } from '../table-rules';

/** What the places of a ranking of the silk road win. */
interface PlaceRow extends RankReward {
  refId: number;
}

/** Something that players offer at an altar: a setting of `silkConfigRef`. */
export interface Offering {
  refId: number;
  name: string;
  cost: Goods;
  incense: number;
  reward: Goods[];
}

/** What an altar adds to what the road brings from so much incense on, in hundredths. */
export interface Blessing {
  incense: number;
  bonus: number;
}

/** What everybody of a server gets who has hunted with it, once they have done so much harm to the gold camel. */
export interface SharedPrize {
  damage: number;
  reward: Goods[];
}

declare module '../ref-rows' {
  interface Settings {
    silkConfigRef: {
      sceneNumber: number;
      walkTimesLimit: number;
      /** In seconds, as the next one. */
      walkTimeRecover: number;
      protectTime: number;
      interceptTimes: number;
      interceptRatio: number;
      pickUpReward: Goods[];
      pickUpAllNeedVip: number;
      pickUpAllTimes: number;
      /** How likely a camel rises by two grades at once in lucky hours, in thousandths. */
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
      /** A fifth of what it can bear. */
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
