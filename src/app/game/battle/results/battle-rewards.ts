import { DI } from '#app/controller/di';
import type { CmdBattleReportVO, CmdGoods } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import { ArrivingRows } from '#app/widgets/arriving-rows';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { ToolSet } from '#framework/tool-set';
import type { Component } from '#platform/ui/component';
import type { List } from '#platform/ui/list';

/** The player's reward of a battle. Empty if the reward belongs to another player. */
export function rewardOf({ cmdBattleReward }: CmdBattleReportVO): CmdGoods[] {
  const isOwn = cmdBattleReward?.playerId === DI.CacheMgr.getCmdPlayer()?.playerId;
  return isOwn ? (cmdBattleReward?.reward?.tlCmdGoods ?? []) : [];
}

/** Maximum number of visible rewards. */
const maxGoods = 10;

/** Shows the rewards of a battle, which fly in one after another. */
export function showRewards(list: List, goods: readonly Goods[], tools: ToolSet): void {
  const arriving = new ArrivingRows(list);
  list.init(undefined, (index: number, row: Component, { refId, number }: Goods) => {
    const cell = row.tm('com_goods', ViewGoods);
    cell.updateByRefId(refId, number);
    cell.showTips = true;
    arriving.place(index, row);
  });
  list.update(goods);
  list.fitContent(maxGoods);
  arriving.start(tools);
}
