import { TreasureType } from '#app/generated/enums';
import type { RefRow, Settings } from '#app/ref/ref-rows';

/** Kinds of draws: with maps, or with keys, which diamonds can replace. */
export type HuntKind = TreasureType.LuckyTreasure | TreasureType.AdvancedTreasure;

export type Prize = RefRow<'universeTreasureRewardRef'>;
export type Site = RefRow<'universeTreasureSiteRef'>;

type HuntSettings = Settings['universeTreasureConfigRef'];

interface KindOfDraw {
  readonly name: string;
  /** Keys of the settings with the price of a draw and the daily limit. */
  readonly costKey: 'luckyCost' | 'yuanBaoCost';
  readonly limitKey: 'luckyDayLimit' | 'yuanBaoDayLimit';
  /** Text that the ids of this kind's prize groups contain. */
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

/** Row numbers of these settings. Their keys differ between servers, their row numbers don't. */
const settingRows: { readonly [Key in keyof HuntSettings]?: number } = {
  luckyCost: 2,
  yuanBaoCost: 4,
  keyPrice: 6,
  coin: 12,
};

/** Returns a value of the event's settings. */
export function huntSetting<Key extends keyof HuntSettings>(
  settings: readonly RefRow<'universeTreasureConfigRef'>[],
  key: Key,
): HuntSettings[Key] | undefined {
  const row = settings[settingRows[key] ?? settings.findIndex(row => row.key === key)];
  return row?.value as HuntSettings[Key] | undefined;
}

export const isOfKind = ({ rewardGroupId }: Prize, kind: HuntKind): boolean =>
  String(rewardGroupId).includes(huntKinds[kind].groups);

const grids = ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight'] as const;

/** Odds of a prize, in ten-thousandths. */
export function oddsOf({ rewardGroupId }: Prize, sites: readonly Site[]): number {
  const weights = sites.flatMap(site => {
    const grid = grids.find(grid => site[`${grid}GridGroupId`] === rewardGroupId);
    return grid ? [site[`${grid}GridWeight`]] : [];
  });
  return weights.at(-1) ?? 0;
}
