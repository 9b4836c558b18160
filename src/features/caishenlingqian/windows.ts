/*
 * Two windows of the lots event, each a proxy that names its UI resource. The odds window takes
 * the rest of its behaviour from its base class. The pack window also names a panel, which on
 * entry looks up the event's offers in the recharge table and hands them to the shared pack list.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { ChanceWindow } from '#app/game/festival/lottery/prizes';
import { offersOfEvent } from '#app/widgets/offers/offer-source';
import { showPacks, timesLeft } from '#app/widgets/offers/show-packs';
import { List } from '#platform/ui/list';
import { CaishenlingqianRefName, fortuneEvent } from './table-names';

/** Odds of the lots. */
export class CaishenlingqianDesc extends ChanceWindow {
  override getUrl = () => 'ui://财神灵签/组件_财神灵签_概率';
}

/** Sells packs with lots. */
export class CaishenlingqianGift extends GamePanelProxy {
  override getUIClass = () => PanelCaishenlingqianGift;
  override getUrl = () => 'ui://财神灵签/组件_财神灵签_礼包';
}

class PanelCaishenlingqianGift extends GamePanel<CaishenlingqianGift> {
  override readonly tables = ['payChannelRef'] as const;

  override enter(): void {
    const packs = offersOfEvent(fortuneEvent, CaishenlingqianRefName.wealthGodActRechargeRef);
    showPacks(this, this.com.tm('list', List), packs, { limit: timesLeft });
  }
}
