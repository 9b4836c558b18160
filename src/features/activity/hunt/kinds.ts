import { TreasureType } from '#app/generated/enums';
import type { RefRow } from '#app/ref/ref-rows';

/** What treasure is hunted with: maps, or keys that can be made up for with diamonds. */
export type HuntKind = TreasureType.LuckyTreasure | TreasureType.AdvancedTreasure;

export type Prize = RefRow<'universeTreasureRewardRef'>;
export type Site = RefRow<'universeTreasureSiteRef'>;

interface KindOfDraw {
  readonly name: string;
  /** The place of its price among the settings. */
  readonly costAt: number;
  /** The key of the setting that says how many draws there are a day. */
  readonly limitKey: string;
  /** What the ids of its groups of prizes contain. */
  readonly groups: string;
}

export const huntKinds: Readonly<Record<HuntKind, KindOfDraw>> = {
  [TreasureType.LuckyTreasure]: {
    name: '珍奇探宝',
    costAt: 2,
    limitKey: 'luckyDayLimit',
    groups: '100',
  },
  [TreasureType.AdvancedTreasure]: {
    name: '元宝探宝',
    costAt: 4,
    limitKey: 'yuanBaoDayLimit',
    groups: '200',
  },
};

/** The places of other settings: how many diamonds make up for a key, and what pays for exchanges. */
export const [keyPriceAt, coinAt] = [6, 12];

export const isOfKind = ({ rewardGroupId }: Prize, kind: HuntKind): boolean =>
  String(rewardGroupId).includes(huntKinds[kind].groups);

const grids = ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight'] as const;

/** How often a prize comes, in hundredths of a percent. */
export function oddsOf({ rewardGroupId }: Prize, sites: readonly Site[]): number {
  const weights = sites.flatMap(site => {
    const grid = grids.find(grid => site[`${grid}GridGroupId`] === rewardGroupId);
    return grid ? [site[`${grid}GridWeight`]] : [];
  });
  return weights.at(-1) ?? 0;
}
