import { DI } from '#app/controller/di';
import { FW } from '#framework/fw';
import type { BagEntry } from './bag-entry';

interface Order {
  /** `refId` of the recipe. */
  refId: number;
  /** Number of times to carry out the recipe. */
  count: number;
}

/** Maximum number of heroes in one request. */
const maxHeroes = 100;

/** Composes heroes from all fragments, after a confirmation. Stops at the player's limit of heroes. */
export function composeAll(fragments: readonly BagEntry[]): void {
  const { ModelBag, ModelHero } = DI.ModelMgr;
  const { maxMonsterCount = 0 } = DI.CacheMgr.getCmdPlayer() ?? {};
  const room = Math.min(maxMonsterCount - ModelHero.getAllCmdHero().length, maxHeroes);
  if (room <= 0) {
    DI.showTipFW('武将格子数量不足');
    return;
  }
  const possible = fragments.flatMap(({ refId }): Order[] => {
    const { composeRef, canComposeNum } = ModelBag.getComposeInfo(refId);
    return composeRef && canComposeNum > 0 ? [{ refId: composeRef.refId, count: canComposeNum }] : [];
  });
  const orders = limitToRoom(possible, room);
  if (!orders.length) {
    DI.showTipFW('碎片不足');
    return;
  }
  DI.CtrlMgr.CtrlTip.showPanelTip({
    tip: FW.G_W('确定要将背包所有碎片全部合成吗？\n（武将列表不足时将停止）'),
    isRich: true,
    isDouble: true,
    rightCallback: () => ModelBag.requestComposeItem(orders),
  });
}

function limitToRoom(orders: readonly Order[], room: number): Order[] {
  let left = room;
  return orders.flatMap(({ refId, count }) => {
    const fitting = Math.min(count, left);
    left -= fitting;
    return fitting > 0 ? [{ refId, count: fitting }] : [];
  });
}
