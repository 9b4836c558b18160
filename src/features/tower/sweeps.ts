import { DI } from '#app/controller/di';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import type { Goods } from '#app/ref/row-shapes';
import { askToPay } from '#app/widgets/trade/ask-to-pay';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import type { Tower } from './tower';

/** Today's remaining sweeps of a tower: free ones first, then some at rising prices. */
export class Sweeps {
  /** Free sweeps a day. */
  free = 0;
  /** Maximum number of purchases a day. `undefined` until loaded. */
  private limit: number | undefined;

  constructor(private readonly tower: Tower) {}

  /** Loads both limits, which the player's privileges can raise. Keeps the last values if the server doesn't answer. */
  async load(): Promise<void> {
    const { privileges } = this.tower;
    const [free, limit] = await Promise.all([amountOf(privileges.free), amountOf(privileges.buy)]);
    this.free = free ?? this.free;
    this.limit = limit ?? this.limit;
  }

  get toBuy(): number {
    return Math.max((this.limit ?? 0) - this.tower.sweepsBought, 0);
  }

  private get price(): Goods | undefined {
    const { prices, sweepsBought } = this.tower;
    return ActivityCopyPriceRefManager.getInstance().getActivityCopyPrice(prices, sweepsBought + 1)?.cost[0];
  }

  /** Shows the price of the next sweep on a button, if it isn't free. */
  showOn(key: Component): void {
    const price = this.tower.sweepsLeft || !this.toBuy ? undefined : this.price;
    key.setSelectedPage('资源', !!price);
    if (price) DI.ModelMgr.ModelBag.setResIcon(key.tm('icon'), price.refId, false);
    key.tm('title').text = `${price ? BigNum.shortNum(price.number) : ''}${FW.G_W('扫荡')}`;
  }

  /**
   * Offers another sweep, or shows why there is none.
   *
   * @param purpose - end of the question: what the player pays for
   * @param askAnew - called instead of the purchase if the price has changed at midnight
   */
  async buy(purpose: string, askAnew: () => unknown, onBought?: () => void): Promise<void> {
    const { tower } = this;
    await this.load();
    if (this.limit === undefined) return;
    const { price } = this;
    if (!this.toBuy || !price) {
      DI.showTipFW(tower.limitText);
      return;
    }
    const pay = async () => {
      if (await tower.buySweep()) onBought?.();
    };
    askToPay({ price, question: ['是否花费', purpose], pay: unlessDayChanged(pay, askAnew) });
  }
}

async function amountOf(privilege: string): Promise<number | undefined> {
  const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey(privilege);
  return answer && (answer.effect[0]?.number ?? 0);
}
