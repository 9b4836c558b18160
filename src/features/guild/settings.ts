import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';

export const guildSetting = settingsOf('guildConfigRef');

const usual = { guildName: 10, guildNotice: 120 };

/** How many characters a text of the guild may have. `mLTypeRef` has to be loaded. */
export function longestText(kind: keyof typeof usual): number {
  return DI.Ref.RefMgrmLTypeRef.getRef('key', kind)?.length['zh-CN']?.[1] || usual[kind];
}

type PricesByTime = Readonly<Record<number, readonly Goods[]>>;

/**
 * The price of something that costs more each time, by the number of the time. Where none stands for it, that of the
 * nearest time before holds.
 */
export function priceOfTime(prices: PricesByTime, time: number): Goods | undefined {
  for (let at = time; at >= 0; at--) if (prices[at]?.length) return prices[at][0];
  return undefined;
}

/** The sign for diamonds within rich texts. */
export const diamondSign = '[img]ui://公用0/公用_图标_元宝_小[/img]';
