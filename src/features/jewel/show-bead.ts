import { DI } from '#app/controller/di';
import type { CmdPreciousBeadVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { ViewJewelItem } from './view-jewel-item';

/** Shows a kind of bead with its name, in the colour of its order. */
export function showKind(card: Component, { refId, name, beadOrder }: RefRow<'preciousBeadRef'>): void {
  card.tm('com_icon', ViewGoods).updateByRefId(refId);
  card.tm('文本_描述').text = FW.G_W(name);
  card.setSelectedIndex('品质', beadOrder);
}

/** Shows a bead that the player owns, with its lock. */
export function showBead(card: Component, bead: CmdPreciousBeadVO): void {
  const kind = DI.ModelMgr.ModelJewel.kindOf(bead);
  if (!kind) return;
  showKind(card, kind);
  card.tm('com_icon', ViewGoods).updateByVO(bead);
}

/** Shows a picture that stands for any bead of an order. */
export function showPictureOfBead(cell: ViewGoods, icon: string, order: number): void {
  const picture = cell.tm('com_jewel', ViewJewelItem);
  cell.setSelectedPage('空道具', '否');
  cell.setSelectedPage('type', 'jewel');
  picture.resetItem();
  picture.setIcon(icon);
  picture.setQuality(order + 1);
}
