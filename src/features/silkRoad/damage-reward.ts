/*
 * Lists the damage thresholds of the whole server with their rewards and marks those already
 * reached. The list is drawn twice: at once with a damage of 0, then with the real value when the
 * server has answered.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import type { SharedPrize } from '#app/ref/rows/silk-road';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { silkSetting } from './settings';

/** Rewards for the damage that all players of a server have done to the gold camel. */
export class SilkDamageReward extends GameLayerProxy {
  override getUIClass = () => LayerSilkDamageReward;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_伤害奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

class LayerSilkDamageReward extends GameLayer<SilkDamageReward> {
  override readonly tables = ['silkConfigRef'] as const;

  override init(): void {
    // Shows the thresholds and rewards while the request is still under way.
    this.show(0);
    void this.load();
  }

  private async load(): Promise<void> {
    const harm = await DI.ModelMgr.ModelSilk.CmdSilkBossServerDamageCSReqMsg();
    if (this.isValid) this.show(harm);
  }

  private show(harm: number): void {
    this.com.tm('lb_damage').text = BigNum.shortNumNew(harm);
    const list = this.com.tm('list', List);
    // Set up anew on each call, because the row renderer holds the `harm` of that call.
    list.init(undefined, (_index, row: Component, { damage, reward }: SharedPrize) => {
      row.tm('lb_need').text = `${FW.G_W('全服伤害达到')}${BigNum.shortNumNew(damage)}`;
      // Reaching a threshold exactly is enough: with a damage of 500, the prize for 500 is marked
      // and the one for 1000 isn't.
      row.setSelectedPage('达成', harm >= damage);
      showGoods(row.tm('list', List), reward);
    });
    list.update(silkSetting('serverDamageReward'));
  }
}
