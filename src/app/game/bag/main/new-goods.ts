import { DI } from '#app/controller/di';
import { ServerGoodsType } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { isBagRecord } from '#app/widgets/goods/goods-identity';
import { RDBagNew } from '../rd-bag-new';
import type { BagEntry } from './bag-entry';
import type { BagPage } from './bag-page';

/** Whether a cell holds new goods that the player hasn't tapped on yet. */
export function hasNewGoods({ stack }: BagEntry, { newBadge }: BagPage): boolean {
  const name = isBagRecord(stack[0]) ? 'RDBagItemNew' : newBadge?.name;
  const rule = name && DI.ModelMgr.ModelRedDot.getRD(RedDotType[name], RDBagNew);
  return !!rule && stack.some(goods => rule.getNewByVo(goods));
}

/**
 * Reports to the server which new goods the player has tapped on. Sends them again each time until the server answers.
 */
export function callReadNew(): void {
  const { ModelBag } = DI.ModelMgr;
  for (const [kind, marks] of ModelBag.bagViewItemHadClickedNew) {
    const refIds = marks.flatMap(({ refId }) => refId ?? []);
    const ids = marks.flatMap(({ ids }) => ids ?? []);
    // Fragments of weapons have no server kind. The server stores them as items.
    void ModelBag.CmdItemReadNewReqMsg(kind ?? ServerGoodsType.item, refIds, ids);
  }
}
