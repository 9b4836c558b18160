/*
 * Fills the board of a treasure hunt: fields with the prizes of one kind and how many of each are
 * left, and a list of what players found lately. Both views read the same reward table through
 * allPrizes and keep no state, so calling them again with newer server data redraws the board.
 */
import { DI } from '#app/controller/di';
import type { CmdTreasureHistoryVO, CmdTreasureInfoVO } from '#app/generated/messages';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { type HuntKind, isOfKind } from './kinds';

const newsShown = 10;

/** Shows the prize of each field. Prizes that are used up are greyed out. */
export function showFields(fields: readonly Component[], kind: HuntKind, info?: CmdTreasureInfoVO): void {
  const prizes = allPrizes().filter(prize => isOfKind(prize, kind));
  // Fields are paired with prizes by position. Prizes beyond the last field are dropped, and
  // fields beyond the last prize keep what they showed before.
  for (const [index, { refId, itemId, amount, Subscript }] of prizes.slice(0, fields.length).entries()) {
    const field = fields[index];
    const icon = field.tm('com_icon', ViewGoodsItem);
    icon.updateByRefId(itemId, amount);
    icon.showTips = true;
    field.tm('subscript').setSelectedPage('等级', String(Subscript));
    // Undefined means that the count is unknown, without info or without a box for this prize: the
    // text is hidden and the field is not grey. Only a known 0 greys it.
    const left = info?.box.find(box => box.refId === refId)?.surplusCount;
    const words = field.tm('text_count');
    words.visible = left !== undefined;
    words.text = StringUtil.format(FW.G_W('可购买次数:{0}'), left ?? 0);
    field.grayed = left === 0;
  }
}

/** Shows the latest prizes of all players. */
export function showNews(panel: Component, finds: readonly CmdTreasureHistoryVO[]): void {
  panel.setSelectedPage('空', !finds.length);
  const list = panel.tm('list', List);
  list.init(
    undefined,
    (_index, row: Component, { nickname, treasureRewardGroupRefId }: CmdTreasureHistoryVO) => {
      const item = prizeText(treasureRewardGroupRefId);
      row.tm('text_get', Label).setVar('name', nickname).setVar('item', item).flushVars();
    },
  );
  // The newest finds are expected at the end: of 13, those at index 3 to 12 are listed.
  list.update(finds.slice(-newsShown));
  if (finds.length) list.scrollToView(list.numItems - 1);
}

/** Name and amount of a prize: "玄铁之精*2". */
export function prizeText(refId: number): string {
  const prize = allPrizes().find(prize => prize.refId === refId);
  return prize ? `${FW.G_W(DI.Ref.getItemNameById(prize.itemId))}*${prize.amount}` : '';
}

const allPrizes = () => DI.ModelMgr.ModelQianKun.getQianKunActRefByName('universeTreasureRewardRef');
