/*
 * Describes the rankings as data, so that the same tabs can show all of them. Each ranking joins a
 * title, the type to ask the server for and a function that turns its reward table into `Prize`
 * rows. The position in a pair is also the index of the page that shows it.
 */
import { DI } from '#app/controller/di';
import { silkRankType } from '#app/enum/silk-rank';
import { CmdRankType } from '#app/generated/enums';
import type { Goods, RankReward } from '#app/ref/row-shapes';
import { rankRangeText } from '#app/widgets/players/show-rank';
import { BigNum } from '#libutil/big-num';
import { silkSetting } from './settings';

export interface Prize {
  place: string;
  /** Rank with a medal, if it is one of the first three; otherwise -1. */
  rank: number;
  reward: readonly Goods[];
}

export interface Ranking {
  title: string;
  type: CmdRankType;
  prizes(): Prize[];
}

/**
 * A tier for a single place keeps its number: 2 to 2 gives rank 2, while 4 to 10 gives -1 and is
 * told only by its text.
 */
const ofPlaces = (tiers: readonly RankReward[]): Prize[] =>
  tiers.map(tier => ({
    place: rankRangeText(tier),
    rank: tier.min === tier.max ? tier.min : -1,
    reward: tier.reward,
  }));

/** Rewards that all players of a server get for their total damage. */
const ofServer = (): Prize[] =>
  silkSetting('serverDamageReward').map(({ damage, reward }) => ({
    place: BigNum.shortNumNew(damage),
    rank: -1,
    reward,
  }));

/** The two rankings on each screen. */
export const rankings: Readonly<Record<silkRankType, readonly [Ranking, Ranking]>> = {
  [silkRankType.silk]: [
    {
      title: '运输收益',
      type: CmdRankType.SilkReward,
      // Read on call and not when the module loads, since the tables may not be there yet.
      prizes: () => ofPlaces(DI.Ref.RefMgrsilkRewardRankRef.getRefAll()),
    },
    {
      title: '拦截收益',
      type: CmdRankType.SilkIntercept,
      prizes: () => ofPlaces(DI.Ref.RefMgrsilkInterceptRankRef.getRefAll()),
    },
  ],
  [silkRankType.goldCamel]: [
    {
      title: '个人伤害',
      type: CmdRankType.SilkBoss,
      prizes: () => ofPlaces(DI.Ref.RefMgrsilkBossRankRef.getRefAll()),
    },
    { title: '全服伤害', type: CmdRankType.SilkBossServer, prizes: ofServer },
  ],
};
