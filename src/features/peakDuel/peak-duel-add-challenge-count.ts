/*
 * Panel that sells one attempt for the race given in its `Offer`. `init` shows the price and the
 * purchases left; `buy` sends the request, closes the panel and passes control back to the opener
 * through `confirmCb`.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { showCost } from '#app/widgets/trade/show-cost';
import type { RacePage } from './peak-duel-main';
import { attemptsOf, isPeakOpen, raceOf } from './races';

interface Offer {
  /** Race that the attempt is for. */
  selectIndex: RacePage;
  /** Called after the purchase, to retry what the player wanted to do. */
  confirmCb?: () => void;
}

/** Offers one more attempt. */
export class PeakDuelAddChallengeCount extends GamePanelProxy<Offer> {
  override getUIClass = () => PanelPeakDuelAddChallengeCount;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_购买次数';
}

class PanelPeakDuelAddChallengeCount extends GamePanel<PeakDuelAddChallengeCount> {
  override readonly tables = ['peakDuelConfigRef'] as const;

  override init({ selectIndex }: Offer): void {
    const { com } = this;
    const { forSale, price } = attemptsOf(raceOf(selectIndex));
    // Without a purchase left or without a price, the button is disabled and the cost hidden.
    const isSold = forSale > 0 && !!price;
    com.setSelectedIndex('类型', selectIndex);
    com.tm('lb_left').text = String(forSale);
    com.tm('btn_buy').enabled = isSold;
    com.tm('btn_buy').setClick(() => this.buy());
    com.tm('icon_cost').visible = com.tm('lb_cost').visible = isSold;
    if (price) showCost(com.tm('icon_cost'), com.tm('lb_cost'), price);
  }

  private async buy(): Promise<void> {
    const { selectIndex, confirmCb } = this.proxy.initParams;
    const { ModelPeakDuel } = DI.ModelMgr;
    // The peak race may have ended since the panel opened.
    if (selectIndex && !isPeakOpen()) {
      DI.showTipFW('巅峰赛未开始');
      this.unload();
      return;
    }
    // If the purchase fails, the panel stays open and `confirmCb` isn't called.
    if (!(await this.askOnce(() => ModelPeakDuel.requestPeakDuelBuyTimes(raceOf(selectIndex))))) return;
    this.unload();
    // Runs after the model has stored the new counts, so the retried action finds the attempt. The
    // panel is closed first because that action may open another one.
    confirmCb?.();
  }
}
