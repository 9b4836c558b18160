/*
 * Lists the prizes of a draw and computes the chance of each from the weights in the table. Prizes
 * without a weight are listed as well, but with a label that the wished soul is certain in place
 * of a chance.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { percent } from '#app/utils/pool-odds';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { SoulPrize } from './model-soul-recruit';
import { SoulRecruitRefName } from './table-names';

/** All prizes of a draw with their chances. */
export class SoulRecruitLotteryShow extends GameLayerProxy {
  override getUIClass = () => LayerSoulRecruitLotteryShow;
  override getUrl = () => 'ui://魂将招募/组件_魂将招募_奖池';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerSoulRecruitLotteryShow extends GameLayer<SoulRecruitLotteryShow> {
  override readonly closesForOthers = true;

  override init(): void {
    const prizes = DI.ModelMgr.ModelSoulRecruit.getRefByName(SoulRecruitRefName.SoulRecruitLotteryRef);
    // Missing and zero weights are left out, in the same way as the label below tests them. A
    // division thus happens only for a weight that is itself part of the sum.
    const drawn = prizes.filter(({ weight }) => weight);
    const sum = drawn.reduce((total, { weight = 0 }) => total + weight, 0);
    const list = this.com.tm('list', List);
    list.initVirtualList(undefined, (_index, cell: Component, { reward, weight }: SoulPrize) => {
      fillCell(cell.tm('com_icon'), reward[0]);
      // With weights of 30 and 70 the sum is 100, and the first prize shows 30%.
      cell.tm('lb_chance').text = weight ? percent(weight / sum) : FW.G_W('心仪必得');
    });
    list.update(prizes);
  }
}
