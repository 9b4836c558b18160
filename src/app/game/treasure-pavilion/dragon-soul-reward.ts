import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Contents of a chest of the altar. The parameter is the number of draws that unlocks it. */
export class DragonSoulReward extends GameLayerProxy<number> {
  override getUIClass = () => LayerDragonSoulReward;
  override getUrl = () => 'ui://珍宝阁/组件_龙魂祭坛_奖励';
}

class LayerDragonSoulReward extends GameLayer<DragonSoulReward> {
  override readonly tables = ['poolConfigRef'] as const;

  override init(times: number): void {
    const rewards = DI.Ref.findSetting('poolConfigRef', 'dragonBoxReward');
    this.com.tm('lb_need', Label).setVar('num', times).flushVars();
    showGoods(this.com.tm('list', List), rewards?.[times]);
  }
}
