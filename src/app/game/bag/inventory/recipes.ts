import { DI } from '#app/controller/di';
import type { CmdItemVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { countGoods } from './goods-counts';

type Recipe = RefRow<'composeRef'>;

export interface ComposeInfo {
  /** First recipe that uses the goods. */
  composeRef?: Recipe;
  /** Amount of the goods that the recipe takes. */
  debrisComposeData?: Goods;
  /** Number of times that the player can carry out the recipe now. */
  canComposeNum: number;
}

export function composeInfoOf(refId: number): ComposeInfo {
  const takes = (goods: Goods) => goods.refId === refId;
  const composeRef = recipes().find(({ consumeGoods }) => consumeGoods.some(takes));
  if (!composeRef) return { canComposeNum: 0 };
  const { consumeGoods } = composeRef;
  const times = consumeGoods.map(goods => Math.floor(countGoods(goods.refId) / goods.number));
  return { composeRef, debrisComposeData: consumeGoods.find(takes), canComposeNum: Math.min(...times) };
}

/** Whether the player has all ingredients of the recipe whose first ingredient is this item. */
export function canCompose({ itemRefId, count }: Pick<CmdItemVO, 'itemRefId' | 'count'>): boolean {
  const recipe = recipes().find(({ consumeGoods }) => consumeGoods[0]?.refId === itemRefId);
  if (!recipe) return false;
  const [first, ...others] = recipe.consumeGoods;
  return count >= first.number && others.every(({ refId, number }) => countGoods(refId) >= number);
}

function recipes(): readonly Recipe[] {
  return DI.Ref.RefMgrcomposeRef.getRefAll();
}
