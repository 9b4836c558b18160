import { GameLayer } from '#app/base/game-layer';
import type { CmdCollectRewardStatus, CmdShareGiftRewardStatus } from '#app/generated/enums';
import type { Goods } from '#app/ref/row-shapes';
import type { AnyProxy } from '#framework/ui/ui-base-proxy';
import { List } from '#platform/ui/list';
import { showGoods } from '../goods/show-goods';

/**
 * Base class of screens with a gift for using a function of the host, such as adding the game to the desktop. Their
 * designs are in the package 渠道好礼. The player first does it, then claims the gift.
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
  /** Requests the state of the gift and shows it. */
  protected abstract load(): Promise<void>;
  /** Starts the function of the host. */
  protected abstract go(): void;
  protected abstract take(): Promise<void>;

  /** Shows the state of the gift. Does nothing if the server didn't answer. */
  protected show(status: CmdCollectRewardStatus | CmdShareGiftRewardStatus | undefined): void {
    if (status && this.isEnter) this.com.setSelectedIndex('状态', status - 1);
  }
}
