import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { FW } from '#framework/fw';
import { FWEventType } from '#framework/fw-event-type';
import type { Timer } from '#framework/timer';
import { List } from '#platform/ui/list';
import { DrawTask, showTask, type Task } from './draw-task';

export interface LegionRewardParams {
  tasks: readonly Task[];
  /** Milliseconds until the day is settled. */
  timeLeft: number;
}

/** A tab page that listens, counts down and opens a panel. */
export class LegionReward extends GameTabProxy<LegionRewardParams> {
  static override __cname = 'LegionReward';

  override getUIClass = () => TabLegionReward;
  override getUrl = () => 'ui://示例/组件_军团_犒赏';
}

class TabLegionReward extends GameTab<LegionReward> {
  static override __cname = 'TabLegionReward';

  private settlement!: Timer;

  override init({ tasks }: LegionRewardParams): void {
    this.com.tm('btn_draw').setClick(() => this.parent?.proxy.addPanel(DrawTask, tasks));
  }

  // Listeners and timers that are added this way end by themselves when the tab is left.
  override enter({ timeLeft }: LegionRewardParams): void {
    this.settlement = this.toolSet.addDelay(timeLeft, this.showTime, this);
    this.toolSet.addTimer(1000, this.showTime, this);
    this.listen(FW.FWEvent, FWEventType.theNextDay, this.showTasks);
    this.showTime();
    this.showTasks();
  }

  private showTime(): void {
    this.com.tm('text_left').text = `距今日结算 ${this.settlement.getTime()}`;
  }

  private showTasks(): void {
    const list = this.com.tm('list_reward', List);
    list.init(this, (_index, row, task: Task) => showTask(row, task));
    list.update(this.proxy.initParams.tasks);
  }
}
