/*
 * Lists the tasks of type ThreeVThree in a popup: the proxy names the layer class and its UI
 * resource, and the layer fills its list on entering.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { TaskShowType } from '#app/enum/task';
import { showTasks } from '#app/widgets/tasks/show-tasks';
import { List } from '#platform/ui/list';

/** Rewards for the number of challenges. */
export class Proxy3v3ChallengeReward extends GameLayerProxy {
  /**
   * The class stands further down, so it is looked up only when called.
   */
  override getUIClass = () => Layer3v3ChallengeReward;
  override getUrl = () => 'ui://三V三对抗赛/组件_3V3对抗赛_挑战奖励';
}

class Layer3v3ChallengeReward extends GameLayer<Proxy3v3ChallengeReward> {
  override readonly tables = ['taskRef_38'] as const;
  override readonly closesForOthers = true;

  override enter(): void {
    showTasks(this, this.com.tm('list', List), TaskShowType.ThreeVThree);
  }
}
