import { DI } from '#app/controller/di';
import type { UIObject } from '#platform/ui/ui-object';

/** Share of a land's chests that the player has opened, from 0 to 1. */
export function chestShare(stageId: number): number {
  const { ModelExpediton } = DI.ModelMgr;
  const progress = ModelExpediton.playInfo?.stages.find(({ refId }) => refId === stageId);
  const count = ModelExpediton.checkItemBoxNum(stageId);
  return progress && count ? Math.min(progress.itemBox.length / count, 1) : 0;
}

/** Shows the share of opened chests as a bar and as a percentage. */
export function showChestShare(com: UIObject, stageId: number, digits = 2): void {
  const share = chestShare(stageId);
  com.tm('bar').setScale(share, 1);
  com.tm('lb_percen').text = share ? `${Math.ceil(100 * share).toFixed(digits)}%` : '0%';
}
