/*
 * Opens the lending screen for one mode and switches between its two tabs, one for hiring friends'
 * heroes and one for lending the player's own. Both tabs get the mode as `type`, so neither
 * depends on what the other has loaded. The badge on the lending button is set up on entering.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import type { FriendSupportType } from '#app/enum/friend-support';
import { LayerOrder } from '#framework/ui/layer-order';
import { showLendingBadge } from './aid-of-mode';
import { GameCopyFriendSupport } from './friend-support';
import { GameCopySupportFriend } from './support-friend';

/** Screen on which friends lend each other heroes. Opens with the mode. */
export class GameCopyFriendMain extends GameLayerProxy<FriendSupportType> {
  override getUIClass = () => LayerGameCopyFriendMain;
  override getUrl = () => 'ui://战役/组件_战役_好友支援';
  /** On the same layer as the trial's screen, which opens this one. */
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerGameCopyFriendMain extends GameLayer<GameCopyFriendMain> {
  override readonly closesForOthers = true;

  override init(type: FriendSupportType): void {
    this.proxy.addTab(GameCopyFriendSupport, { type });
    this.proxy.addTab(GameCopySupportFriend, { type });
    this.com.tmc('分页').onChanged(this.showTab, this);
    // The controller reports later changes, so the tab selected at the start is shown by hand.
    this.showTab();
  }

  override enter(type: FriendSupportType): void {
    showLendingBadge(this, this.com.tm('btn_dispatch'), type);
  }

  private showTab(): void {
    const isOfFriends = this.com.tmc('分页').selectedPage === '好友支援';
    if (isOfFriends) this.proxy.switchTab(GameCopyFriendSupport);
    else this.proxy.switchTab(GameCopySupportFriend);
  }
}
