/*
 * The tab sells three packs, each alone or all through a fourth table row, `allBags`. init draws
 * what depends on the tables alone, such as prices and rewards. After that, each answer from
 * followOffers goes through updateView, which sets the states, gives every pack a new tap handler
 * and restarts the countdown. A tap on a pack ends in tapBag, which refuses, buys or asks first.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { RechargeType } from '#app/enum/recharge';
import type { CmdRechargeTypeInfo } from '#app/generated/messages';
import type { RechargeRow } from '#app/ref/rows/recharge';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { offersOfKind } from '#app/widgets/offers/offer-source';
import { priceText } from '#app/widgets/offers/price';
import { followOffers, isSoldOut, packOf } from '#app/widgets/offers/show-packs';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { List } from '#platform/ui/list';

/** Three gift packs, sold singly or together at a discount. */
export class RechargePreferenceGitBag extends GameTabProxy {
  override getUIClass = () => TabRechargePreferenceGitBag;
  override getUrl = () => 'ui://开服特惠/组件_开服特惠_秒杀礼包';
}

const bags = [
  { child: 'com_1', page: '尊享礼包', refId: 10_010_103 },
  { child: 'com_2', page: '小资礼包', refId: 10_010_102 },
  { child: 'com_3', page: '全民礼包', refId: 10_010_101 },
];
const allBags = 10_010_104;

/**
 * The assertion needs these ids to be in table 1001 and the table to be loaded, which is why the
 * tab lists it in `tables`.
 */
const rowOf = (refId: number): RechargeRow => DI.Ref.RefMgrrechargeTypeRef_1001.getRef('refId', refId)!;

class TabRechargePreferenceGitBag extends GameTab<RechargePreferenceGitBag> {
  override readonly tables = ['rechargeRef', 'rechargeTypeRef_1001', 'payChannelRef'] as const;

  private readonly source = offersOfKind(RechargeType.ServerOpenSeckill);

  override init(): void {
    const { com } = this;
    const { goodsId } = rowOf(allBags);
    // Adds up the single prices to show what the bundle would cost without the discount. Prices of
    // 10, 20 and 30 give 60, and a pack without a known price adds 0.
    const sum = bags.reduce((sum, { refId }) => {
      const price = DI.ModelMgr.ModelAct.getRechargeAmount(rowOf(refId).goodsId ?? '');
      return sum + (price ?? 0);
    }, 0);
    com.tm('lb_one_cost').text = StringUtil.format(FW.G_W('原价： {0}'), DI.changePayStr(sum));
    com.tm('btn_one_buy').text = StringUtil.format(FW.G_W('{0} 一键购买'), priceText(goodsId));
    com.tm('btn_one_buy').setClick(() => this.source.buy(rowOf(allBags)));
    com.tm('btn_had_one_buy').setClick(() => DI.showTipFW('已一键购买礼包'));
    com.setSelectedPage('折扣', DI.ModelMgr.ModelPublicData.isDiscount);
    // Hidden until an answer brings the end time. showTimeLeft then decides whether it appears.
    com.tm('lb_left_time').visible = false;
    for (const { child, page, refId } of bags) {
      const { goodsId, reward } = rowOf(refId);
      const bag = com.tm2(child);
      bag.setSelectedPage('礼包', page);
      bag.tm('lb_cost').text = priceText(goodsId);
      showGoods(bag.tm('list_reward', List), reward);
    }
  }

  override enter(): void {
    // Without offers there is nothing to sell, so the tab unloads itself.
    followOffers(this, this.source, offers => (offers ? this.updateView(offers.info) : this.unload()));
  }

  private updateView(info: CmdRechargeTypeInfo): void {
    const { com } = this;
    const hasAll = isSoldOut(packOf(rowOf(allBags), info));
    // The bundle is checked first, because otherwise any entry in buyInfo would give the page for
    // a partial purchase. One single pack bought gives that page, and an empty buyInfo gives
    // '未购买'.
    com.setSelectedPage('状态', hasAll ? '一键购买' : info.buyInfo.length ? '部分购买' : '未购买');
    for (const { child, refId } of bags) {
      const row = rowOf(refId);
      // The bundle is a row of its own, so its purchase has to be counted for each pack here.
      // Without hasAll, a pack could still look buyable after the bundle was bought.
      const isBought = hasAll || isSoldOut(packOf(row, info));
      const bag = com.tm2(child);
      bag.setSelectedPage('状态', isBought ? '已购买' : '可购买');
      // The handler holds the state of this answer. An old one would repeat the warning after the
      // first purchase.
      bag.setClick(() => this.tapBag(row, isBought, info));
    }
    this.showTimeLeft(info.endTime);
  }

  private showTimeLeft(endTime: number): void {
    const words = this.com.tm('lb_left_time');
    // Both times are in seconds. An end time equal to now already hides the text.
    words.visible = endTime > TimeUtil.nowSec();
    showTimeLeft(this, words, endTime, {
      write: seconds => StringUtil.format(FW.G_W('剩余{0}'), TimeUtil.timeSec2HMSStr2(seconds)),
    });
  }

  /** Before the first single purchase, warns the player that it ends the discount for all three. */
  private tapBag(row: RechargeRow, isBought: boolean, { buyInfo }: CmdRechargeTypeInfo): void {
    // Tested before buyInfo, so that a pack already owned, alone or through the bundle, is never
    // bought again from here. Any entry in buyInfo means that the discount is gone, so the next
    // pack is bought without a question.
    if (isBought) {
      DI.showTipFW('已购买该礼包');
    } else if (buyInfo.length) {
      this.source.buy(row);
    } else {
      DI.CtrlMgr.CtrlTip.showPanelTip({
        title: FW.G_W('提示'),
        tip: FW.G_W(
          '一键购买所有礼包可享有折扣优惠是否坚持购买单个礼包？\n\r[color=#CB3737](购买任一单个礼包后优惠将会消失)[/color]',
        ),
        isRich: true,
        isDouble: true,
        // The purchase waits for this callback, so opening the dialog alone buys nothing.
        rightCallback: () => this.source.buy(row),
      });
    }
  }
}
