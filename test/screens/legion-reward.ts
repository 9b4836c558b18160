import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { TimeUtil } from '#app/utils/time-util';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { List } from '#platform/ui/list';
import { DrawTask, fillTask, type Task } from './draw-task';

export interface LegionRewardParams {
  tasks: readonly Task[];
  /** End of the day, in seconds since 1970. */
  endTime: number;
}

/** A tab page with a listener, a countdown and a panel. */
export class LegionReward extends GameTabProxy<LegionRewardParams> {
  override getUIClass = () => TabLegionReward;
  override getUrl = () => 'ui://示例/组件_军团_犒赏';
}

class TabLegionReward extends GameTab<LegionReward> {
  override init({ tasks }: LegionRewardParams): void {
    this.com.tm('btn_draw').setClick(() => this.parent?.proxy.addPanel(DrawTask, tasks));
  }

  // Listeners and timers that are added like this end when the tab closes.
  override enter({ endTime }: LegionRewardParams): void {
    const write = (seconds: number) => `距今日结算 ${TimeUtil.timeSec2HMSStr(seconds)}`;
    showTimeLeft(this, this.com.tm('text_left'), endTime, { write });
    this.whenDayBegins(this.showTasks);
    this.showTasks();
  }

  private showTasks(): void {
    const list = this.com.tm('list_reward', List);
    list.init(this, (_index, row, task: Task) => fillTask(row, task));
    list.update(this.proxy.initParams.tasks);
  }
}
