/*
 * Gives the list and the task type of this feature to showTasks on entering, with its own hint
 * text; the layer keeps no state and handles no clicks itself.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { showTasks } from '#app/widgets/tasks/show-tasks';
import { List } from '#platform/ui/list';

/** Rewards for beaten stages. */
export class XuZhouLevelReward extends GameLayerProxy {
  override getUIClass = () => LayerXuZhouLevelReward;
  override getUrl = () => 'ui://徐州之战/组件_徐州之战_据点奖励';
}

class LayerXuZhouLevelReward extends GameLayer<XuZhouLevelReward> {
  override readonly tables = ['taskRef_26'] as const;

  override enter(): void {
    showTasks(this, this.com.tm('list', List), DI.ModelMgr.ModelXuZhoubattle.TYPE, { hint: '不可领取' });
  }
}
