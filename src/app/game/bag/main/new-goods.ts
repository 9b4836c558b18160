import { DI } from '#app/controller/di';
import { ServerGoodsType } from '#app/enum/goods';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { isBagRecord } from '#app/widgets/goods/goods-identity';
import { RDBagNew } from '../rd-bag-new';
import type { BagEntry } from './bag-entry';
import type { BagPage } from './bag-page';

/** Whether something in a cell is new and the player has not tapped on it yet. Each page has its rule for gear. */
export function hasNewGoods({ stack }: BagEntry, { newBadge }: BagPage): boolean {
  const name = isBagRecord(stack[0]) ? 'RDBagItemNew' : newBadge?.name;
  const rule = name && DI.ModelMgr.ModelRedDot.getRD(RedDotType[name], RDBagNew);
  return !!rule && stack.some(goods => rule.getNewByVo(goods));
}

/** Tells the server at which new goods the player has looked. Until it answers they are told again each time. */
export function callReadNew(): void {
  const { ModelBag } = DI.ModelMgr;
  for (const [kind, marks] of ModelBag.bagViewItemHadClickedNew) {
    const refIds = marks.flatMap(({ refId }) => refId ?? []);
    const ids = marks.flatMap(({ ids }) => ids ?? []);
    // Fragments of weapons have no kind of their own there: they lie among the items.
    void ModelBag.CmdItemReadNewReqMsg(kind ?? ServerGoodsType.item, refIds, ids);
  }
}
