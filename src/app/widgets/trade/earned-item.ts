import { DI } from '#app/controller/di';
import { ShopLimitTipType, ShopNeedType } from '#app/enum/shop';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { ViewGoods } from '../goods/view-goods';
import type { ShopItem, ShopItemRow } from './shop-item';
import { buyItem, showShopItem } from './show-shop-item';

/** Ids of underground palace stages are this number plus the floor. */
const palaceFloors = 32_000_000;

const namesOnShelf = {
  item: 'com_icon',
  name: 'lb_name',
  currency: 'loader_icon',
  cost: 'lb_cost',
  discount: 'lb_discount',
  limit: 'lb_limit_tip',
  sold: 'lb_buy_limit',
  isLimited: '购买限制',
};

/**
 * Shows a shop item that the player must unlock first.
 *
 * @param need - condition: "试练塔30星解锁"
 */
export function showEarnedItem(cell: Component, item: ShopItem, isLocked: boolean, need: string): void {
  showShopItem(cell, item, namesOnShelf);
  cell.tm('lb_limit_tip').text = FW.G_W(ShopLimitTipType[`type${item.refShop.buyType}`] ?? '');
  cell.setSelectedPage('权限', isLocked ? '不满足' : '满足');
  cell.tm('lb_buy_limitTip').text = need;
  // A tap on any part of a locked item should show the same message.
  cell.tm('com_icon', ViewGoods).showTips = !isLocked;
}

/** Opens the purchase dialog for such an item, or shows why the player can't buy it. */
export function buyEarnedItem(item: ShopItem, isLocked: boolean): void {
  if (isLocked) DI.showTipFW('未解锁');
  else if (item.cmdShopVO.sellOut) DI.showTipFW('已售完');
  else buyItem(item);
}

/**
 * Returns how far the player must come in the underground palace or the grassland to unlock an item; `undefined` if it
 * is unlocked.
 */
export function lockText({ purchaseAuthority, parameter }: ShopItemRow): string | undefined {
  const { ModelStage } = DI.ModelMgr;
  const needed = Number(parameter);
  if (purchaseAuthority === ShopNeedType.DG_STAGE) {
    const floor = (ModelStage.currentDG_StageId ?? 0) % palaceFloors;
    return floor < needed ? StringUtil.format(FW.G_W('通关地宫{0}关后解锁'), needed) : undefined;
  }
  if (purchaseAuthority === ShopNeedType.GRASSLAND) {
    const isOpen = ModelStage.getGrasslandTotalPassStage() >= needed;
    return isOpen ? undefined : StringUtil.format(FW.G_W('{0}层解锁'), needed);
  }
  return undefined;
}
