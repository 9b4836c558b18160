import { UIExtendUtil } from '#app/base/ui-extend-util';
import { DI } from '#app/controller/di';
import { textColor } from '#app/enum/colours';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { type TreasureCType, vipForMany, wheelPools } from './pools';

/** Returns the item that a draw costs. */
export function ticketOf(pool: TreasureCType): number {
  return DI.Ref.setting('constantConfigRef', wheelPools[pool].ticketKey)[0].refId;
}

/** Whether the player may draw several times at once. */
export function canDrawMany(): boolean {
  return (DI.CacheMgr.getCmdPlayer()?.vipLevel ?? 0) >= vipForMany;
}

/** Shows owned and needed tickets on the buttons, in red if the player has too few. */
export function showTickets(com: Component, pool: TreasureCType): void {
  const { draws, tickets } = wheelPools[pool];
  const refId = ticketOf(pool);
  const owned = DI.ModelMgr.ModelBag.getBagItemNum(refId);
  for (const [name, needed] of Object.entries({ btn_one: 1, btn_ten: tickets })) {
    DI.ModelMgr.ModelBag.setResIcon(com.tm(`${name}.icon`), refId, false);
    const colour = owned < needed ? textColor.Red : '';
    UIExtendUtil.setText(com.tm(`${name}.lb_cost`), `${owned}/${needed}`, colour);
  }
  com.tm('btn_ten.title').text = StringUtil.format(FW.G_W('夺宝{0}次'), draws);
  com.tm('btn_ten').setSelectedPage('红点', owned >= tickets && canDrawMany());
}
