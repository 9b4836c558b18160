/*
 * Two popups that list a lottery's prizes, one with the goods alone and one with the chance of
 * each. They load nothing: the rows come in as the parameter, and `init` turns them into list
 * entries. An entry stands for the first goods of its prize, so further goods in a reward are not
 * shown.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { percent } from '#app/utils/pool-odds';
import { fillCell, showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { LotteryPrize } from './lottery';

/** Popup with all prizes. */
export abstract class PrizeWindow extends GamePanelProxy<readonly LotteryPrize[]> {
  override getUIClass = () => PanelPrizes;
}

class PanelPrizes extends GamePanel<PrizeWindow> {
  override init(prizes: readonly LotteryPrize[]): void {
    showGoods(
      this.com.tm('list', List),
      prizes.map(({ reward }) => reward[0]),
    );
  }
}

type Chance = Pick<LotteryPrize, 'reward' | 'weight'>;

/** Popup with the odds of each prize. Prizes without a weight can only be won by wishing. */
export abstract class ChanceWindow extends GamePanelProxy<readonly Chance[]> {
  override getUIClass = () => PanelChances;
}

class PanelChances extends GamePanel<ChanceWindow> {
  override init(prizes: readonly Chance[]): void {
    // Leaves out prizes whose weight is missing or 0, which also get the fixed text instead of a
    // rate.
    const drawn = prizes.filter(({ weight }) => weight);
    // The weights need not add up to 100. Weights of 30 and 10 give a sum of 40, so `percent` gets
    // 0.75 and 0.25.
    const sum = drawn.reduce((total, { weight = 0 }) => total + weight, 0);
    const list = this.com.tm('list', List);
    list.initVirtualList(undefined, (_index, row: Component, { reward, weight }: Chance) => {
      fillCell(row.tm('com_item'), reward[0]);
      row.tm('lb_name').text = FW.G_W(DI.Ref.getItemNameById(reward[0].refId));
      row.tm('lb_rate').text = weight ? percent(weight / sum) : FW.G_W('心仪必得');
    });
    // The list takes all prizes, including those left out of the sum.
    list.update(prizes);
  }
}
