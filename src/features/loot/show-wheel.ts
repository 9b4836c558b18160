/*
 * Draws the parts of a wheel screen from server data and table rows: prize slots, luck boxes,
 * recent wins and odds. The functions keep no state of their own, so a slot or box shows newer
 * data only after another call. Claiming a luck box is handed back to the caller through the
 * `take` callback, while everything else here is display.
 */
import { DI } from '#app/controller/di';
import type {
  CmdTreasureHistoryVO,
  CmdTreasureInfoVO,
  CmdTreasureRewardInfoVO,
} from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { ViewGoodsItem } from '#app/widgets/goods/view-goods-item';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { poolOfGroup, type TreasureCType } from './pools';

/** Page indices of 状态, for the boxes. */
const [locked, open, taken] = [0, 1, 2];

/** Shows the prizes in the slots. Those that can't be won any more are grey. */
export function showSlots(wheel: Component, { box }: CmdTreasureInfoVO): void {
  for (const [index, { refId, surplusCount }] of box.entries()) {
    const prize = DI.Ref.RefMgrtreasureRewardGroupRef.getRef('refId', refId);
    const slot = wheel.tm(`item_${index}`, ViewGoodsItem);
    // An id without a table row leaves the slot's item as it was, but the lines below still set
    // its tips and its grey state.
    if (prize) slot.updateByRefId(prize.itemId, prize.amount);
    slot.showTips = true;
    // A count of 0 greys the slot, and so does a missing count.
    slot.grayed = !surplusCount;
  }
}

/** Shows the player's luck, and the boxes that it unlocks. */
export function showLuck(
  com: Component,
  { type, rewardInfo }: CmdTreasureInfoVO,
  take: (refId: number) => void,
): void {
  // The answer must carry `rewardInfo` here. Without it the next line throws.
  const info = rewardInfo!;
  com.tm('lb_luck').text = String(info.luckyPoints);
  com.tm('pro', ProgressBar).value = info.luckyPoints;
  com.tm('pro.title').text = `${info.luckyPoints}/1000`;
  const prizes = DI.Ref.RefMgrtreasureLuckyPrizeRef.getTlRef('type', type);
  for (const [index, prize] of prizes.entries()) {
    showLuckBox(com.tm(`box_${index}`, Component), prize, info, take);
  }
}

/** A tap claims the box if it is unlocked. Otherwise it shows what is inside. */
function showLuckBox(
  box: Component,
  { refId, demandLuckyValue, reward: [prize] }: RefRow<'treasureLuckyPrizeRef'>,
  { luckyPoints, receivedIds }: CmdTreasureRewardInfoVO,
  take: (refId: number) => void,
): void {
  const isOpen = luckyPoints >= demandLuckyValue;
  // A claimed box still meets its demand, so `taken` has to be tested first. With a demand of 200,
  // 150 points give `locked` and 250 points give `open`, or `taken` once `receivedIds` holds the
  // box's id.
  const state = receivedIds.includes(refId) ? taken : isOpen ? open : locked;
  box.setSelectedIndex('状态', state);
  // Only the first entry of `reward` is shown, so a box is expected to hold a single kind of item.
  box.tm('lb_num').text = BigNum.shortNum(prize.number);
  box.tm('lb_need').text = String(demandLuckyValue);
  DI.ModelMgr.ModelBag.setResIcon(box.tm('icon'), prize.refId, false);
  const cell = box.tm('com_item', ViewGoodsItem);
  cell.updateByRefId(prize.refId, prize.number);
  // The item offers its tips only while there is nothing to claim, so that a tap on an open box
  // means claiming.
  cell.showTips = state !== open;
  // The handler keeps the state from this call. After a claim, `showLuck` has to run again with
  // the new `receivedIds`, or else another tap would call `take` once more.
  box.setClick(() => state === open && take(refId));
}

/** Lists the players who have won great prizes. */
export function showHistory(com: Component, news: readonly CmdTreasureHistoryVO[]): void {
  com.setSelectedPage('历史', news.length > 0);
  const list = com.tm('list_history', List);
  list.init(
    undefined,
    (_index, row: Component, { nickname, treasureRewardGroupRefId }: CmdTreasureHistoryVO) => {
      const prize = DI.Ref.RefMgrtreasureRewardGroupRef.getRef('refId', treasureRewardGroupRefId);
      // A win whose reward group isn't in the table is still listed, with an empty item name.
      const item = prize ? DI.Ref.getItemNameById(prize.itemId) : '';
      row.tm('lb_text', Label).setVar('name', `${nickname}  `).setVar('item', `  ${item}`).flushVars();
    },
  );
  list.update(news);
}

/** Lists the prizes of a wheel with their probabilities. */
export function showOdds(list: List, pool: TreasureCType): void {
  list.init(undefined, (_index, row: Component, prize: RefRow<'treasureRewardGroupRef'>) => {
    row.tm('lb_name').text = `${DI.Ref.getItemNameById(prize.itemId)}×${prize.amount}`;
    // Weights count thousandths of a percent: 2500 is shown as 2.5%, and 100000 would be 100%.
    row.tm('lb_rate').text = `${prize.weight / 1000}%`;
  });
  const prizes = DI.Ref.RefMgrtreasureRewardGroupRef.getRefAll();
  // The table holds the prizes of all wheels. Group 19999 still belongs to wheel 0, and group
  // 20000 is the first of wheel 1.
  list.update(prizes.filter(({ rewardGroupId }) => poolOfGroup(rewardGroupId) === pool));
}
