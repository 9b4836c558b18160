/*
 * Presents goods that have been collected, together with the time they took and the player's
 * progress. A click anywhere on the panel starts the currency animations and closes it. The caller
 * supplies both values, so the popup serves the idle income as well as quick fights, which pass a
 * fixed two hours.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { Currency } from '#app/enum/goods';
import { showRewards } from '#app/game/battle/results/battle-rewards';
import { showPlayer } from '#app/game/battle/results/player-progress';
import type { CmdGoodsList } from '#app/generated/messages';
import { Utils } from '#app/utils/utils';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { hoursAndMinutes } from './idle-income';

export interface StageIncomeParams {
  /** Milliseconds for which the team has earned. */
  currentTime: number;
  /**
   * Null counts as no goods: the panels then show an empty list.
   */
  cmdGoodsList: CmdGoodsList | null;
}

/** Popup with the idle income that the player has just collected. */
export class StageIncome extends GamePanelProxy<StageIncomeParams> {
  override getUIClass = () => PanelStageIncome;
  override getUrl = () => 'ui://征战/组件_征战_挂机收益';
  override getHasBackground = () => true;
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class PanelStageIncome extends GamePanel<StageIncome> {
  override readonly tables = ['playerLevelRef'] as const;

  override init({ currentTime, cmdGoodsList }: StageIncomeParams): void {
    const { com } = this;
    com.setClick(this.collect, this);
    com.tm('eff_com').setSelectedIndex('类型', 1);
    com.tm('text_time').text = hoursAndMinutes(currentTime);
    showPlayer(com);
    const goods = Utils.mergeGoods(cmdGoodsList?.tlCmdGoods ?? []);
    showRewards(
      com.tm('list_reward', List),
      goods.toSorted((a, b) => a.refId - b.refId),
      this.toolSet,
    );
  }

  override enter(): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_reward');
  }

  /** Animates gold and diamonds to their counters. */
  private collect(): void {
    // The goods come from the panel's parameters, because `init` keeps no copy. This sends no
    // request: it only animates and closes.
    const goods = this.proxy.initParams.cmdGoodsList?.tlCmdGoods ?? [];
    for (const [refId, type] of [
      [Currency.gold, 'gold'],
      [Currency.diamonds, 'diamond'],
    ] as const) {
      // A currency that isn't among the goods gets no animation, so income with gold alone starts
      // one.
      if (!goods.some(each => each.refId === refId)) continue;
      // Not awaited, so the panel closes while the animation is still starting.
      void DI.CtrlMgr.CtrlTip.showShouJiAni(this.com.tm('list_reward'), type);
    }
    this.unload();
  }

  override getGuideCom({ comType }: { comType?: string }): UIObject | undefined {
    return comType === 'comFloat' ? this.com : undefined;
  }
}
