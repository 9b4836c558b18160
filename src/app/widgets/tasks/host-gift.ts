import { GameLayer } from '#app/base/game-layer';
import type { CmdCollectRewardStatus, CmdShareGiftRewardStatus } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { List } from '#platform/ui/list';
import { showGoods } from '../goods/show-goods';

/**
 * A gift for something that the host of the game offers, such as its icon on the desktop: a component of the package
 * 渠道好礼. First the player does it, then he takes what it brings.
 */
export abstract class LayerHostGift<Proxy extends AnyProxy> extends GameLayer<Proxy> {
  override init(): void {
    showGoods(this.com.tm('list_reward', List), this.findReward());
    this.com.tm('btn_go').setClick(this.go, this);
    this.com.tm('btn_get').setClick(this.take, this);
  }

  override enter(): void {
    this.whenDayBegins(this.load);
    void this.load();
  }

  protected abstract findReward(): readonly Goods[] | undefined;
  /** Asks the server how the gift stands, and shows it. */
  protected abstract load(): Promise<void>;
  /** Lets the host do it. */
  protected abstract go(): void;
  protected abstract take(): Promise<void>;

  /** Without an answer all stays as it is. */
  protected show(status: CmdCollectRewardStatus | CmdShareGiftRewardStatus | undefined): void {
    if (status && this.isEnter) this.com.setSelectedIndex('状态', status - 1);
  }
}
