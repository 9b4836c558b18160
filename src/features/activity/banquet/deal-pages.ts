/*
 * Fills the two pack pages of the banquet. The daily page splits its table in two: the first row
 * goes to a gift cell, the rest to the list of packs. One offer source serves both, and purchase
 * info redraws the gift through onInfo. The page for 18 yuan inherits all of this and changes only
 * its table and layout.
 */
import { DI } from '#app/controller/di';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { type OfferSource, offersOfEvent } from '#app/widgets/offers/offer-source';
import { isSoldOut, packOf, showPacks } from '#app/widgets/offers/show-packs';
import { banquet, ProxyTabActivitySummonBanquetBase, TabActivitySummonBanquetBase } from './page-base';

/** Daily packs of the banquet. */
export class ProxyTabActivityBanquetDaily extends ProxyTabActivitySummonBanquetBase {
  override getUIClass: () => new () => TabActivitySummonBanquetBase = () => TabActivityBanquetDaily;
  override getUrl = () => 'ui://招募盛宴/组件_招募盛宴_每日特惠';
}

class TabActivityBanquetDaily extends TabActivitySummonBanquetBase {
  /**
   * The type is widened to string on purpose. A readonly field would otherwise get the literal as
   * its type, and the subclass couldn't name another table.
   */
  protected override readonly _refName: string = 'summonFeastRechargeDayRef';

  /** The first row is a free gift, which has a cell of its own. The others are packs. */
  protected override showRows(): void {
    const source = offersOfEvent(banquet, this._refName);
    showPacks(this, this._viewList, source, {
      // Drops the row that showGift displays, so the gift isn't listed a second time.
      pick: rows => rows.slice(1),
      onInfo: info => this.showGift(source, info),
    });
  }

  private showGift(source: OfferSource, info: CmdRechargeTypeInfo): void {
    const [gift]: readonly RechargeRow[] = DI.ModelMgr.ModelAct.jsonMap.get(this._refName) ?? [];
    const isTaken = isSoldOut(packOf(gift, info));
    this.com.setSelectedPage('已领取', isTaken);
    const cell = this.com.tm('com_icon', ViewGoods);
    cell.updateByCmdGoods(gift.reward[0]);
    cell.setGet(isTaken);
    cell.setRedPoint(!isTaken);
    // A tap claims the gift while it is available, and shows its details once it is taken.
    cell.showTips = isTaken;
    // The handler keeps the isTaken of this drawing. The next info sets a new handler with the new
    // state.
    cell.setClick(() => {
      if (!isTaken) source.take(gift);
    });
  }
}

/** Packs for 18 yuan each. */
export class ProxyTabActivityBanquetEighteen extends ProxyTabActivityBanquetDaily {
  override getUIClass = () => TabActivityBanquetEighteen;
  override getUrl = () => 'ui://招募盛宴/组件_招募盛宴_18元特惠';
}

class TabActivityBanquetEighteen extends TabActivityBanquetDaily {
  protected override readonly _refName = 'summonFeastRechargeEighteenRef';
}
