import { ITEM_EFFECT_TYPE } from '#app/enum/goods';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { percent } from '#app/utils/pool-odds';
import { item } from './goods';

type Finds = readonly Goods[];

/**
 * A chest with one of these goods at random, all with the same chance. Its description lists the chances.
 *
 * @param finds - goods with the same name are listed together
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
