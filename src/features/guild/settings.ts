import { DI } from '#app/controller/di';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';

export const guildSetting = settingsOf('guildConfigRef');

const usual = { guildName: 10, guildNotice: 120 };

/** Returns the maximum length of a text. `mLTypeRef` has to be loaded. */
export function maxLengthOf(kind: keyof typeof usual): number {
  return DI.Ref.RefMgrmLTypeRef.getRef('key', kind)?.length['zh-CN']?.[1] || usual[kind];
}

type PricesByTime = Readonly<Record<number, readonly Goods[]>>;

/** Returns the price of the n-th purchase. If there is none for `time`, the last price before it applies. */
export function priceOfTime(prices: PricesByTime, time: number): Goods | undefined {
  for (let at = time; at >= 0; at--) if (prices[at]?.length) return prices[at][0];
  return undefined;
}

/** Diamond icon for rich text. */
export const diamondIcon = '[img]ui://公用0/公用_图标_元宝_小[/img]';
