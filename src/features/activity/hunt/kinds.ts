import { TreasureType } from '#app/generated/enums';
import type { RefRow, Settings } from '#app/ref/ref-rows';

/** What treasure is hunted with: maps, or keys that can be made up for with diamonds. */
export type HuntKind = TreasureType.LuckyTreasure | TreasureType.AdvancedTreasure;

export type Prize = RefRow<'universeTreasureRewardRef'>;
export type Site = RefRow<'universeTreasureSiteRef'>;

type HuntSettings = Settings['universeTreasureConfigRef'];

interface KindOfDraw {
  readonly name: string;
  /** Settings: the price of a draw, and how many draws there are a day. */
  readonly costKey: 'luckyCost' | 'yuanBaoCost';
  readonly limitKey: 'luckyDayLimit' | 'yuanBaoDayLimit';
  /** What the ids of its groups of prizes contain. */
  readonly groups: string;
}

export const huntKinds: Readonly<Record<HuntKind, KindOfDraw>> = {
  [TreasureType.LuckyTreasure]: {
    name: '珍奇探宝',
    costKey: 'luckyCost',
    limitKey: 'luckyDayLimit',
    groups: '100',
  },
  [TreasureType.AdvancedTreasure]: {
    name: '元宝探宝',
    costKey: 'yuanBaoCost',
    limitKey: 'yuanBaoDayLimit',
    groups: '200',
  },
};

/** Servers agree on the places of these settings, not on their keys. */
const places: { readonly [Key in keyof HuntSettings]?: number } = {
  luckyCost: 2,
  yuanBaoCost: 4,
  keyPrice: 6,
  coin: 12,
};

/** What the settings say that the event has brought. */
export function huntSetting<Key extends keyof HuntSettings>(
  settings: readonly RefRow<'universeTreasureConfigRef'>[],
  key: Key,
): HuntSettings[Key] | undefined {
  const row = settings[places[key] ?? settings.findIndex(row => row.key === key)];
  return row?.value as HuntSettings[Key] | undefined;
}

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
