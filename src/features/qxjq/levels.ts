/*
 * Draws one step for each level of the season, with its normal and premium goods. The goods come
 * from the model's table rows, and what has been received comes from the server's levelInfo. The
 * two are matched by position, so index 0 is level 1 in both.
 */
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { fillCell } from '#app/widgets/goods/show-goods';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

type LevelRow = RefRow<'taskRiseOfHeroRewardRef'>;

/** Shows the rewards of all levels, and which of them the player has received. */
export function showLevels(com: Component): void {
  const { cmdData, levelRefLst } = DI.ModelMgr.ModelQXJQ;
  const list = com.tm('list', List);
  list.initVirtualList(undefined, (index, step: Component, row: LevelRow) => {
    showLevel(step, row, index, index + 1 >= levelRefLst.length);
  });
  list.update(levelRefLst);
  // Levels count from 1 and rows from 0. With 30 rows, level 0 or no data scrolls to index 0,
  // level 12 to 11, and level 40 to 29.
  list.scrollToView(Math.min(cmdData?.level || 1, levelRefLst.length) - 1, false, true);
  com.tm('imgLock').visible = !cmdData?.unlock;
}

function showLevel(step: Component, row: LevelRow, index: number, isLast: boolean): void {
  const { unlock, levelInfo = [] } = DI.ModelMgr.ModelQXJQ.cmdData ?? {};
  const { generalStatus = 0, wanghouStatus = 0 } = levelInfo[index] ?? {};
  const isGiven = !!generalStatus || !!wanghouStatus;
  // Unlocking adds 2 and a received reward adds 1, giving pages 0 to 3. An unlocked level without
  // a received reward is page 2.
  step.setSelectedPage('cState', String((unlock ? 2 : 0) + (isGiven ? 1 : 0)));
  step.setSelectedPage('cMax', isLast ? '1' : '0');
  // The last level can be reached repeatedly.
  step.tm('labLevel').text = isLast ? `${index}+` : String(index + 1);
  showPrizes(step.tm('listNormal', List), row.reward, !!generalStatus);
  // Premium goods are marked as received only if the pass is unlocked as well, whatever the status
  // says.
  showPrizes(step.tm('listSpecial', List), row.wanghouReward, !!unlock && !!wanghouStatus);
}

function showPrizes(list: List, goods: readonly Goods[], isGiven: boolean): void {
  list.init(undefined, (_index, prize: Component, each: Goods) => {
    fillCell(prize.tm('com_icon'), each);
    prize.setSelectedPage('cLock', isGiven ? '1' : '0');
  });
  list.update(goods);
}
