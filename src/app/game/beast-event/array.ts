/*
 * Shows nine task stones and two sets of reward boxes. What depends on table data alone is set up
 * once in `init`; the progress comes from the server through `refresh`, which runs on entering the
 * page and again after a task is claimed. Taps on stones and rewards open the panel classes that
 * the concrete page supplies.
 */
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import { KyLinBoxType } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { ProxyClass } from '#framework/ui/ui-base-proxy';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { ArrayTask } from './beast-event';
import type { BoxContent } from './box-content';
import { BeastPage, TabBeastPage } from './page';
import { showBoxes, showBoxesOnBar } from './reward-boxes';
import type { BeastTask } from './task';

/** Page with nine tasks in a square. Completed rows and columns, and the number of tasks, unlock reward boxes. */
export abstract class BeastArray extends BeastPage {
  abstract readonly taskPanel: (new () => BeastTask) & ProxyClass;
  abstract readonly box: (new () => BoxContent) & ProxyClass;

  override getUIClass = () => TabArray;
}

class TabArray extends TabBeastPage<BeastArray> {
  protected override readonly topic = 'array';

  override init(): void {
    super.init();
    const { com, proxy, data } = this;
    com
      .tm('list', List)
      .init(undefined, showStone, (_index, _stone, task: ArrayTask) => proxy.addPanel(proxy.taskPanel, task));
    const { arrayBoxes } = data;
    // `toSorted` leaves `data.arrayBoxes` in table order, which the number in the component name
    // relies on. With the points 3, 9 and 6, the last box has index 1, so `com_reward_box_1` is
    // marked. The table must hold at least one box.
    const last = arrayBoxes.toSorted((a, b) => b.point - a.point)[0];
    showGoods(com.tm('listReward', List), last.reward);
    com
      .tm(`com_reward_box_${arrayBoxes.indexOf(last)}`, Component)
      .controllers.get('isEnd')
      ?.setSelectedPage(true);
  }

  override enter(): void {
    super.enter();
    this.listen(DI.DIEvent, this.event.signals.taskClaimed, () => void this.refresh());
    void this.refresh();
  }

  protected override async refresh(): Promise<void> {
    const { com, event, data, proxy } = this;
    const answer = await event.askArray();
    // If the server refuses, or the page is no longer valid when the answer arrives, the
    // components stay untouched.
    if (!answer || !this.isValid) return;
    const { info, tasks } = answer;
    const boxes = {
      take: (refId: number, type: KyLinBoxType) => this.takeBox(refId, type),
      look: (reward: readonly Goods[]) => proxy.addPanel(proxy.box, reward),
    };
    com.tm('lb_count').text = String(info.number);
    com.tm('list', List).update(tasks);
    showBoxes(com, data.lineBoxes, {
      name: 'com_box_',
      type: KyLinBoxType.KyLinZhiZhen_Additional,
      states: info.additional,
      ...boxes,
    });
    showBoxesOnBar(com, data.arrayBoxes, {
      name: 'com_reward_box_',
      type: KyLinBoxType.KyLinZhiZhen_Accumulate,
      states: info.accumulate,
      reached: info.number,
      label: point => StringUtil.format(FW.G_W('{0}次'), point),
      ...boxes,
    });
  }
}

function showStone(index: number, stone: Component, { task }: ArrayTask): void {
  stone.setSelectedPage('number', index);
  // Without reported progress both comparisons are false, so the stone is neither complete nor
  // marked red. The two states exclude each other.
  stone.setSelectedPage('isComplete', task?.status === TaskState.Finished);
  stone.setSelectedPage('isRed', task?.status === TaskState.Achieved);
}
