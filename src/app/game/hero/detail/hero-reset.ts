/*
 * Previews the refund for a hero and resets him on confirmation. The hero's id is the opening
 * parameter: `enter` uses it to request the preview, and `reset` reads it again from the proxy. A
 * successful reset closes the dialog, then informs other screens, then shows the refunded goods.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdGoods } from '#app/generated/messages';
import { RequestMonsterReset, RequestMonsterResetInfo } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import type { Int64 } from '#framework/proto/int64';
import { List } from '#platform/ui/list';

/** Dialog that resets a hero's level and rank, and refunds their costs. */
export class HeroReset extends GamePanelProxy<Int64> {
  override getUIClass = () => PanelHeroReset;
  override getUrl = () => 'ui://武将/组件_武将重置';
}

class PanelHeroReset extends GamePanel<HeroReset> {
  override init(): void {
    this.com
      .tm('list', List)
      .of(ViewGoods)
      .init(this, (_index, cell, { refId, number }: CmdGoods) => cell.updateByRefId(refId, number));
    this.com.tm('btn_no').setClick(this.unload, this);
    this.com.tm('btn_yes').setClick(this.reset, this);
  }

  override enter(monsterUniqueId: Int64): void {
    void this.showPreview(monsterUniqueId);
  }

  private async showPreview(monsterUniqueId: Int64): Promise<void> {
    const preview = await DI.Net.send(new RequestMonsterResetInfo({ monsterUniqueId }));
    // The dialog may have been closed while the request was under way, and its list must not be
    // touched then.
    if (this.isValid) this.com.tm('list', List).update(preview?.reward?.tlCmdGoods);
  }

  private async reset(): Promise<void> {
    const monsterUniqueId = this.proxy.initParams;
    const answer = await sendOnce(new RequestMonsterReset({ monsterUniqueId }));
    // Without an answer the dialog stays open and no event is sent. With one, the event and the
    // reward follow even if the dialog has been closed meanwhile, as the reset has taken place.
    if (!answer) return;
    if (this.isValid) this.unload();
    DI.DIEvent.dispatchEvent(DIEventType.HERO_RESET_OVER, { monsterUniqueId });
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
  }
}
