/*
 * A screen with four tabs, two of which carry numbered badges. A click on a tab's button goes
 * through `onClickTab`, which remembers the number, switches the tab, has it update its view and
 * redraws the badges. The event `FRIEND_TO_BLACKLIST` takes the same path with the remembered
 * number, so the open tab is updated in place.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { LayerOrder } from '#framework/ui/layer-order';
import { FriendApplyList } from './friend-apply-list';
import { FriendBlackList } from './friend-black-list';
import { FriendGetGift } from './friend-get-gift';
import { FriendMyFriend } from './friend-my-friend';

/** `index` is the number in the name of the tab's button. */
const tabs = [
  { index: 1, tabName: '我的好友', cls: FriendMyFriend },
  { index: 2, tabName: '领取礼物', cls: FriendGetGift },
  { index: 3, tabName: '申请列表', cls: FriendApplyList },
  { index: 4, tabName: '黑名单', cls: FriendBlackList },
] as const;

/** Numbers of the tabs with badges. */
const tabsWithBadge = [2, 3];

/** Friends screen, with tabs for friends, gifts, requests and blocked players. */
export class FriendMain extends GameLayerProxy {
  override getUIClass = () => LayerFriendMain;
  override getUrl = () => 'ui://好友/组件_好友_主界面';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerFriendMain extends GameLayer<FriendMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['friendConfigRef'] as const;

  /**
   * Number of the open tab, counted from 1 like the buttons.
   */
  private indexNow = 1;

  override init(): void {
    for (const { index, cls } of tabs) {
      this.com.tm2(`com_tab.btn_${index}`).setClick(() => this.onClickTab(index));
      this.proxy.addTab(cls);
    }
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.FRIEND_TO_BLACKLIST, () => this.onClickTab(this.indexNow));
    watchBadges(this, [RedDotType.RDFriendAll], this.updateRD);
    this.onClickTab(1);
  }

  private onClickTab(chosen: number): void {
    // Buttons count from 1 and the array from 0: button 3 takes `tabs[2]`, which is '申请列表'. The
    // order of `tabs` must therefore follow `index`.
    const { tabName, cls } = tabs[chosen - 1];
    this.indexNow = chosen;
    this.proxy.switchTab(cls)?.updateView();
    this.com.tm('com_tab').setSelectedPage('标签', tabName);
    this.updateRD();
  }

  private updateRD(): void {
    const all = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDFriendAll);
    // The badge rules in `badges.ts` use the same numbers as keys, so the two lists have to change
    // together. A badge that is missing counts as inactive, with the number 0.
    for (const index of tabsWithBadge) {
      const badge = all?.getRDSubByKey(index);
      const key = this.com.tm2(`com_tab.btn_${index}`);
      key.setSelectedPage('红点', !!badge?.getIsActive());
      // Capped at 99, so 120 waiting requests show "99".
      key.tm('lb_num').text = String(Math.min(badge?.getNumber() ?? 0, 99));
    }
  }
}
