import { GameTab, GameTabProxy } from '#app/base/game-tab';
import type { RechargeType } from '#app/enum/recharge';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { takeSteps, watchFund } from './fund';

/** A fund with a list of steps, each paid when the player reaches its target. */
export abstract class RechargeFundBase extends GameTabProxy {
  abstract readonly rechargeType: RechargeType;
  /** Template of a step's text. {0} and {2} are its target, {1} the player's progress. */
  abstract readonly aim: string;

  override getUIClass = () => TabRechargeFundBase;
  override getUrl = () => 'ui://超值基金/组件_超值基金_等级基金';
}

/** Step states in the order of the list. */
const states = ['可领取', '不可领取', '已领取'] as const;

interface Step {
  row: RechargeRow;
  state: (typeof states)[number];
  reached: number;
}

class TabRechargeFundBase extends GameTab<RechargeFundBase> {
  override readonly tables = ['rechargeRef', 'payChannelRef'] as const;

  override enter(): void {
    const list = this.com.tm('list', List);
    list.initVirtualList(this, this.showStep);
    watchFund(this, this.proxy.rechargeType, ({ steps, isBought, reached, taken }) => {
      const stateOf = ({ refId, number = 0 }: RechargeRow) => {
        if (taken.includes(refId)) return '已领取';
        return isBought && reached >= number ? '可领取' : '不可领取';
      };
      const shown = steps.map((row): Step => ({ row, state: stateOf(row), reached }));
      list.update(shown.sort((a, b) => states.indexOf(a.state) - states.indexOf(b.state)));
    });
  }

  private showStep(_index: number, com: Component, { row, state, reached }: Step): void {
    const { rechargeType, aim } = this.proxy;
    com.setSelectedPage('状态', state);
    com.tm('lb_name').text = StringUtil.format(FW.G_W(aim), row.number, reached, row.number);
    // A reached step is locked only because the fund isn't bought.
    com.tm('btn_wait').text = FW.G_W(reached < (row.number ?? 0) ? '未达成' : '未购买');
    com.tm('btn_get').setClick(() => takeSteps(rechargeType, [row]));
    showGoods(com.tm('list', List), row.reward);
  }
}
