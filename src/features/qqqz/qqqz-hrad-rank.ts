/*
 * Lists the damage grades with their rewards, marks the one the player has reached and scrolls to
 * it. Grades come from the table and the player's damage from ModelQQQZ, which also picks the
 * reached grade; while nothing is loaded, damage counts as 0.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** Rewards for the player's total damage, paid when the hunt ends. */
export class QQQZHradRank extends GamePanelProxy {
  override getUIClass = () => PanelQQQZHradRank;
  override getUrl = () => 'ui://七擒七纵/组件_七擒七纵_伤害奖励';
}

type Grade = RefRow<'qiQinQiZongDamageRewardRef'>;

class PanelQQQZHradRank extends GamePanel<QQQZHradRank> {
  override init(): void {
    const { ModelQQQZ } = DI.ModelMgr;
    const reached = ModelQQQZ.getSelfDamageRange();
    const grades = DI.Ref.RefMgrqiQinQiZongDamageRewardRef.getRefAll();
    const list = this.com.tm('list', List);
    list.initVirtualList(undefined, (_index, row: Component, grade: Grade) => {
      row.tm('lb_harm').text = rangeOf(grade, grade === grades.at(-1));
      // Compares row objects, so `reached` has to come from the same table as the list.
      row.setSelectedPage('当前', grade === reached);
      showGoods(row.tm('list_reward', List), grade.reward);
    });
    list.update(grades);
    // Runs after `update`, when the list has its rows. Below the first grade there is nothing to
    // scroll to.
    if (reached) list.scrollToView(grades.indexOf(reached));
    this.com.tm('lb_my_harm').text = BigNum.shortNumNew(ModelQQQZ.stageData?.historyDamage ?? 0);
  }
}

function rangeOf({ damageMin, damageMax }: Grade, isLast: boolean): string {
  const from = BigNum.shortNumNew(damageMin);
  // The upper end is shown one higher: a grade from 0 to 999 is formatted from 0 and 1000. The
  // last grade has no upper end.
  return isLast ? from + FW.G_W('以上') : `${from}-${BigNum.shortNumNew(damageMax + 1)}`;
}
