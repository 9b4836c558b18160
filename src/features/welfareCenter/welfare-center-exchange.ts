/*
 * Shows the rewards of the open exchange shop, the player's stock of its currency and the time
 * until the next shop, with a button that leads there. The shop comes from the data its tab was
 * registered with. When the time runs out, the page requests the current gifts again; the
 * resulting event makes the main screen choose its tabs anew.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { goodsTables } from '#app/ref/goods-ranges';
import { settingsOf } from '#app/ref/settings';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { secondsToNextPeriod } from './exchange-periods';
import { WelfareTabProxy } from './welfare-tab';

/** Page that leads to an exchange shop. The shops rotate. */
class WelfareCenterExchangeBase extends WelfareTabProxy {
  override getUIClass = () => TabWelfareCenterExchangeBase;
  override getUrl = () => 'ui://福利中心/组件_福利兑换活动';
}

/**
 * The four subclasses are empty, but each shop needs its own class because the main screen
 * registers and switches pages by class.
 */
export class WelfareCenterExchange1 extends WelfareCenterExchangeBase {}

export class WelfareCenterExchange2 extends WelfareCenterExchangeBase {}

export class WelfareCenterExchange3 extends WelfareCenterExchangeBase {}

export class WelfareCenterExchange4 extends WelfareCenterExchangeBase {}

class TabWelfareCenterExchangeBase extends GameTab<WelfareCenterExchangeBase> {
  override readonly tables = ['shopLabelRef', 'shopConfigRef', ...goodsTables()] as const;

  /**
   * Relies on `shopLabelRef` having a row for this shop type. Without one, reading a field of the
   * result would throw.
   */
  private get shop() {
    return DI.Ref.RefMgrshopLabelRef.getRef('id', this.proxy.initParams.data.shopType)!;
  }

  override init(): void {
    const { ModelWelfareCenter } = DI.ModelMgr;
    this.com.setSelectedIndex('类别', ModelWelfareCenter.getExchangeIndex());
    this.com.tm('btn_exchange').setClick(this.onBtnGoClick, this);
    const shown = setting('exchageShowRewardItem');
    showGoods(this.com.tm('list_reward', List), shown[this.shop.id]);
    // Started in `init`, so that it also runs while another page is shown.
    const left = secondsToNextPeriod(DI.ModelMgr.ModelTime.openServerDay, setting('exchageShopPeriod'));
    // The rest of the period counts from midnight, not from now, and is in seconds. With a period
    // of 7, server day 10 gives 2 * 7 + 1 - 10 = 5, so the end is five days after today's
    // midnight.
    const end = TimeUtil.getNowDayZero(TimeUtil.now()) / 1000 + left;
    showTimeLeft(this, this.com.tm('lb_time'), end, {
      onEnd: () => void ModelWelfareCenter.CmdWelfareInfoReqMsg(),
    });
  }

  override enter(): void {
    showBadge(this, this.com.tm('btn_exchange'), this.proxy.initParams.data.badge);
    // The player may have spent currency in the shop, so the stock is read again when it closes.
    this.listen(DI.DIEvent, DIEventType.SHOP_CLOSE_CALL_REFRESH, this.updateRes);
    this.updateRes();
  }

  private updateRes(): void {
    const { ModelBag } = DI.ModelMgr;
    const currency = this.shop.shopLabelRef;
    const name = DI.Ref.getItemNameById(currency);
    this.com.tm('lb_prop').text = BigNum.shortNumNew(ModelBag.getBagItemNum(currency));
    ModelBag.setResIcon(this.com.tm('ld_prop'), currency, false);
    for (const label of ['lb_tips0', 'lb_tips1']) {
      this.com.tm(label, Label).setVar('name', FW.G_W(name)).flushVars();
    }
  }

  private onBtnGoClick(): void {
    // Recorded before the event, because the main screen updates its badges on it and
    // `getExchangeRD` returns false for a visited shop.
    DI.ModelMgr.ModelWelfareCenter.SetIsEnterShop(this.shop.id);
    DI.DIEvent.dispatchEvent(DIEventType.WELFARECENTER_OPEN_SHOP_RD);
    void DI.CtrlMgr.getCtrlGameCopy(copies => copies.gameCopyExpeditionShop.load(this.shop.key));
  }
}

/**
 * Can stand below the classes because it is read only inside methods, which run after the module
 * has loaded.
 */
const setting = settingsOf('shopConfigRef');
