/*
 * Drives the weekend carp tab: the pack on sale, the blessings owned, the winner, the time left,
 * and buttons to the wheel, the records and the prize preview. Entering the tab subscribes to
 * events and requests the state, and each such event repeats the same request. The view is then
 * redrawn from two answers together, which also set the fields that a click on the buy button
 * relies on.
 */
import { GameTab } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { RechargeType } from '#app/enum/recharge';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import { CmdWeekendCarpState } from '#app/generated/enums';
import type { CmdRechargeTypeInfo, CmdWeekendCarpInfoRspMsg } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RefRow } from '#app/ref/ref-rows';
import { TimeUtil } from '#app/utils/time-util';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { BigNum } from '#libutil/big-num';
import { List } from '#platform/ui/list';
import { WelfareTabProxy } from '../welfare-tab';
import { carpSetting } from './carp-setting';
import { FishBigReward } from './fish-big-reward';
import { FishLottery } from './fish-lottery';
import { FishRecord } from './fish-record';

/** Weekend carp event: one of the players who have bought its pack wins the main prize. */
export class WelfareCenterFish extends WelfareTabProxy {
  override getUIClass = () => TabWelfareCenterFish;
  override getUrl = () => 'ui://福利中心/组件_福利中心_周末锦鲤';
}

/**
 * Sent with the offers request. It is also the suffix of the rechargeTypeRef table used in this
 * tab, so the two must change together.
 */
const offers = 1901;

class TabWelfareCenterFish extends GameTab<WelfareCenterFish> {
  override readonly tables = [
    'weekendCarpConfigRef',
    'weekendCarpDrawRef',
    'rechargeTypeRef_1901',
    'payChannelRef',
    ...goodsTables(),
  ] as const;

  /**
   * False until the first answer arrives, so a purchase tried before that shows the tip instead.
   */
  private isOpen = false;
  private pack!: RefRow<'rechargeTypeRef_1901'>;

  override init(): void {
    const { com, proxy } = this;
    // Gives the pack a value before the round is known. updateView falls back on it when the table
    // has no row for the round.
    this.pack = DI.Ref.RefMgrrechargeTypeRef_1901.getRefAll()[0];
    com.setSelectedIndex('isBuy', 1);
    // Index 1 is also what updateView selects when the event isn't open, so the tab starts out in
    // that state.
    com.setSelectedIndex('isSettle', 1);
    com.tm('btn_buy').setClick(this.onclickBuy, this);
    com.tm('btn_bigReward').setClick(() => proxy.addPanel(FishBigReward));
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.zhoumojinli));
    com.tm('btn_record').setClick(this.onclickRecord, this);
    com.tm('btn_showTip').setClick(() => proxy.addPanel(FishLottery));
  }

  override enter(): void {
    // The three events share one handler, because a closed reward window, a new event state or a
    // payment can each make the shown blessings, winner or purchase outdated.
    this.listen(DI.DIEvent, DIEventType.RewardGetClose, this.senToInfo);
    this.listen(DI.Net, 'CmdWeekendCarpStateChangeBC', this.senToInfo);
    this.listen(DI.Net, 'CmdPayBC', this.senToInfo);
    watchBadges(this, [RedDotType.RDJinLi], this.updateRD);
    void this.senToInfo();
  }

  private async senToInfo(): Promise<void> {
    const { ModelAct, ModelWelfareCenter } = DI.ModelMgr;
    const carp = await ModelWelfareCenter.CmdWeekendCarpInfoReqMsg();
    const answer = await ModelAct.requestCmdRechargeTypeInfo(offers);
    // Both answers are needed. If one fails, or the tab has been left during the wait, the old
    // view stays.
    if (carp && answer && this.isEnter) this.updateView(carp, answer.info);
  }

  private updateView(
    { state, winner }: CmdWeekendCarpInfoRspMsg,
    { round, buyInfo }: CmdRechargeTypeInfo,
  ): void {
    const { com } = this;
    this.isOpen = state === CmdWeekendCarpState.OPEN;
    // Chosen before the price and rewards are read below. It is also the pack that onclickBuy
    // sends, so the player buys what is shown.
    this.pack = DI.Ref.RefMgrrechargeTypeRef_1901.getRef('round', round) ?? this.pack;
    const { goodsId, reward } = this.pack;
    com.tm('btn_buy').text = priceText(goodsId);
    showGoods(com.tm('list', List), reward);
    const [{ refId: blessing }] = carpSetting('carpDrawCost');
    DI.ModelMgr.ModelBag.setResIcon(com.tm('com_consume.icon'), blessing, false);
    com.tm('com_consume.lb_cost').text = BigNum.shortNumNew(DI.ModelMgr.ModelBag.getBagItemNum(blessing));
    com.setSelectedIndex('isSettle', this.isOpen ? 0 : 1);
    com.setSelectedPage('isBuy', buyInfo.length > 0);
    // An empty name also gets the placeholder, which ?? would let through.
    com.tm('lb_playerName').text = winner || FW.G_W('虚位以待');
    // The model's value is added to the current time, so it counts as seconds left: at 1000 with
    // 60 left, the end is 1060.
    const end = TimeUtil.nowSec() + DI.ModelMgr.ModelWelfareCenter.getWeekendCarpEndTime();
    // At zero or below the label is emptied instead of showing a time that has run out.
    const write = (left: number) => (left > 0 ? TimeUtil.timeSec2HMSStrAct(left) : '');
    showTimeLeft(this, com.tm('lb_time'), end, { write });
  }

  private updateRD(): void {
    const isLit = DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDJinLi]);
    this.com.setSelectedPage('hasRed', isLit);
  }

  private onclickBuy(): void {
    if (this.isOpen) DI.ModelMgr.ModelRechargeFund.cmdBuy(RechargeType.JinLi, this.pack);
    else DI.showTipFW('活动未开启');
  }

  private async onclickRecord(): Promise<void> {
    const answer = await DI.ModelMgr.ModelWelfareCenter.CmdWeekendCarpRecordReqMsg();
    // An answer without records still opens the panel, which has a page for that case. A failed
    // request opens nothing.
    if (answer && this.isValid) this.proxy.addPanel(FishRecord, answer.record);
  }
}
