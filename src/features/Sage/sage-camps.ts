import { DI } from '#app/controller/di';
import { ePOOL_PRICE } from '#app/enum/summon';
import type { RefRow } from '#app/ref/ref-rows';

/** Camps with a summon pool of their own. Camp numbers start at 1. */
export const sageCamps = ['魏国', '蜀国', '吴国', '神魔'] as const;

export function sagePool(camp: number): RefRow<'poolInfoRef'> {
  return DI.Ref.RefMgrpoolInfoRef.getRef(['type', 'sort'], ePOOL_PRICE.SAGE, camp)!;
}
