import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { percent } from '#app/utils/pool-odds';
import { item } from './goods';

type Finds = readonly Goods[];

/**
 * Something to open that holds one of these, each as likely as the others. Players read how likely before they buy it.
 *
 * @param finds - those that are told as one stand together under their name
 */
export function randomChest(
  refId: number,
  name: string,
  quality: number,
  desc: string,
  finds: Finds | Readonly<Record<string, Finds>>,
  more: Partial<RefRow<'itemRef_2'>> = {},
): RefRow<'itemRef_2'> {
  const kinds = isList(finds) ? [] : Object.entries(finds);
  const effect = isList(finds) ? [...finds] : Object.values(finds).flat();
  const shares = kinds.map(([kind, { length }]) => kind + percent(length / effect.length));
  return item(
    refId,
    name,
    quality,
    `${desc}${shares.length ? `：${shares.join('，')}` : '，每种概率相同'}。`,
    {
      tips: '随机宝箱',
      effectType: ITEM_EFFECT_TYPE.BOX,
      effect,
      ...more,
    },
  );
}

const isList = (finds: Finds | Readonly<Record<string, Finds>>): finds is Finds => Array.isArray(finds);
