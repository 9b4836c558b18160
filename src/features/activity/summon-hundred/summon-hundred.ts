/*
 * Shows the tasks of the `SummonHundred` kind in a list. The layer only picks the list and the
 * options; `showTasks` does the rest.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { TaskShowType } from '#app/enum/task';
import { showTasks } from '#app/widgets/tasks/show-tasks';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';

/** Tasks that give a hundred summons in total. */
export class ActivitySummonHundredMain extends GameLayerProxy {
  override getUIClass = () => LayerActivitySummonHundredMain;
  override getUrl = () => 'ui://无敌百抽/组件_无敌百抽';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerActivitySummonHundredMain extends GameLayer<ActivitySummonHundredMain> {
  override enter(): void {
    showTasks(this, this.com.tm('list', List), TaskShowType.SummonHundred, {
      // Three of ten summons done reads `(3/10)`.
      progress: (done, target) => `(${done}/${target})`,
      showsAll: true,
    });
  }
}
