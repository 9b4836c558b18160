import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showGoods } from '#app/widgets/goods/show-goods';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Popup with the contents of a chest of the racecourse. The parameter is the number of draws that fill the chest. */
export class BattleHorseCardPoolReward extends GameLayerProxy<number> {
  override getUIClass = () => LayerBattleHorseCardPoolReward;
  override getUrl = () => 'ui://战马系统/组件_战马_马场宝箱奖励';
}

class LayerBattleHorseCardPoolReward extends GameLayer<BattleHorseCardPoolReward> {
  override readonly tables = ['poolConfigRef'] as const;

  override init(times: number): void {
    const rewards = DI.Ref.findSetting('poolConfigRef', 'battleHorseBoxReward');
    this.com.tm('文本_次数', Label).setVar('n', times).flushVars();
    showGoods(this.com.tm('list', List), rewards?.[times]);
  }
}
