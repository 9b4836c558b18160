import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { NormalInfoType } from '#app/enum/help-text';
import { RechargeType } from '#app/enum/recharge';
import { eActivityCopyPrice } from '#app/enum/shop';
import type { CmdGoodsList } from '#app/generated/messages';
import { ActivityCopyPriceRefManager } from '#app/ref/activity-copy-price-ref-manager';
import type { Goods } from '#app/ref/row-shapes';
import { settingsOf } from '#app/ref/settings';
import { showGoods } from '#app/widgets/goods/show-goods';
import { priceText } from '#app/widgets/offers/price';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { askAboutIntelligence } from './intelligence';
import { privilegeOffers, quickFightCards, worldLevelPrice } from './quick-fight-offers';
import { StageIncome } from './stage-income';

/**
 * Screen for quick fights, which bring two hours of idle income at once. Some are free each day, the others get more
 * expensive.
 */
export class StageQuickFight extends GameLayerProxy {
  override getUIClass = () => PanelStageQuickFight;
  override getUrl = () => 'ui://征战/组件_征战_快速作战';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

/** Idle time that a quick fight replaces, in milliseconds. */
const quickFight = 7_200_000;

/** Pages of the offer: the next card, or that the player owns all of them. */
const canBuy = 1;
const hasAll = 3;

class PanelStageQuickFight extends GameLayer<StageQuickFight> {
  override readonly tables = [
    'rechargeRef',
    'rechargeTypeRef_801',
    'privilegeRef',
    'vipLevelRef',
    'equipmentRef',
    'gamePriceRef',
  ] as const;

  override init(): void {
    const { com } = this;
    const { ModelPublicData, ModelStage } = DI.ModelMgr;
    com.tm('btn_speedUp').setClick(this.onSpeedUp, this);
    com.tm('btn_speedUp2').setClick(() => this.fight(() => ModelStage.requestCmdMainWorldLevelBuyCount()));
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.guajishuoming));
    com.tm('btn_buy').setClick(this.onBtnBuyClick, this);
    // Empty until the server has sent the number.
    com.tm('text_count').text = '';
    com.setSelectedIndex('次数', 1);
    com.setSelectedPage('折扣', ModelPublicData.isDiscount);
  }

  override enter(): void {
    this.listen(DI.DIEvent, DIEventType.RECHARGE_TYPE_INFO_CHANGE, this.updateView);
    this.listen(DI.DIEvent, DIEventType.STAGE_INFO_UPDATE, this.updateView);
    this.listen(DI.Net, 'CmdPayBC', this.reqRechargeInfo);
    const reload = () => DI.ModelMgr.ModelStage.requestCmdMainInfo();
    this.whenDayBegins(reload);
    // The world level offers fewer quick fights to players of a higher level.
    this.listen(DI.DIEvent, DIEventType.PLAYER_LEVEL_UP, reload);
    this.updateView();
    this.reqRechargeInfo();
  }

  private reqRechargeInfo(): void {
    const type = privilegeOffers();
    if (type) void DI.ModelMgr.ModelAct.requestCmdRechargeTypeInfo(type);
  }

  private updateView(): void {
    void this.updateText();
    this.updateViewItemList();
    this.checkBuyInfo();
  }

  /** Shows the possible drops. Their amounts are random. */
  private updateViewItemList(): void {
    const stage = DI.Ref.getStageRefByRefId(DI.ModelMgr.ModelStage.getCurrentStageRefId() ?? 0);
    const drops = stage?.dropList?.map(({ refId }) => ({ refId, number: 0 }));
    this.com.setSelectedPage('收获', !!drops?.length);
    showGoods(this.com.tm('list_item', List), drops);
  }

  // ---- Remaining quick fights and their price

  private async updateText(): Promise<void> {
    const { left, isFree, price } = await findNextFight();
    if (!this.isValid) return;
    const button = this.com.tm('btn_speedUp');
    showSpeedUpPrice(button, price);
    button.setSelectedPage('免费', left === 0 ? '不足' : isFree ? '是' : '否');
    this.com.tm('text_count').text = `${left}${FW.G_W('次')}`;
    this.showWorldLevel(left === 0);
  }

  /** @param isNeeded - whether all other quick fights of the day are used up */
  private showWorldLevel(isNeeded: boolean): void {
    const { ModelStage } = DI.ModelMgr;
    const bought = ModelStage.getWorldLevelFastMainBuyCount();
    const left = ModelStage.getWorldLevelFastMainCount() - bought;
    const isShown = isNeeded && left > 0;
    this.com.setSelectedPage('显示世界次数按钮', isShown);
    if (!isShown) return;
    const button = this.com.tm('btn_speedUp2');
    button.setSelectedPage('免费', '否');
    showSpeedUpPrice(button, worldLevelPrice(bought + 1));
    this.com.tm('text_count2').text = `${left}${FW.G_W('次')}`;
  }

  /** Asks before a paid fight: it uses the same button as free ones. */
  private async onSpeedUp(): Promise<void> {
    const next = await this.askOnce(findNextFight);
    if (!next) return;
    const { left, isFree, price } = next;
    const fight = () => this.fight(() => DI.ModelMgr.ModelStage.requestCmdFastMain());
    if (isFree || !left || !price) {
      await fight();
      return;
    }
    const cost = `${price.number}${DI.Ref.getItemNameById(price.refId)}`;
    DI.CtrlMgr.CtrlTip.showPanelTip({
      tip: StringUtil.format(FW.G_W('是否花费{0}快速作战？'), cost),
      isDouble: true,
      showCheckBox: true,
      checkBoxKey: 'quickFight',
      rightCallback: fight,
    });
  }

  private async fight(request: () => Promise<{ items: CmdGoodsList | null } | undefined>): Promise<void> {
    const answer = (await askAboutIntelligence()) && (await this.askOnce(request));
    if (answer) this.proxy.addPanel(StageIncome, { currentTime: quickFight, cmdGoodsList: answer.items });
  }

  // ---- Card for more quick fights

  private checkBuyInfo(): void {
    const { com } = this;
    const { current, next } = quickFightCards();
    const isShown = !!next && DI.SDKMgr.getSDK().isCanPay();
    if (!isShown) {
      com.setSelectedPage('状态', '不展示');
      return;
    }
    const textOf = settingsOf('mainStageConfigRef');
    const tip = current ? textOf('quickFightTips')[current.refId] : textOf('noActiveFightTips');
    com.tm('text_tips').text = tip ?? '';
    com.tm('lb_glory').text = textOf('quickShowTips')[next.refId] ?? '';
    showGoods(com.tm('list_item2', List), next.reward);
    com.tm('btn_buy').text = priceText(next.goodsId);
    com.setSelectedIndex('状态', current === next ? hasAll : canBuy);
  }

  private onBtnBuyClick(): void {
    const { current, next } = quickFightCards();
    if (!next || current === next) return;
    DI.ModelMgr.ModelRechargeFund.cmdBuy(RechargeType.Privilege, next);
  }

  override getGuideCom({ comType }: { comType?: string }): UIObject | undefined {
    return comType === 'comFloat' ? this.com : undefined;
  }
}

/**
 * Returns the number of remaining quick fights today, whether the next one is free, and the price of the next paid one.
 */
async function findNextFight(): Promise<{ left: number; isFree: boolean; price: Goods | undefined }> {
  const free = await allowance('fastOnHookFreeCount');
  const paid = await allowance('fastOnHookBuyCount');
  const { ModelStage } = DI.ModelMgr;
  const usedPaid = ModelStage.getCostFastMainCount();
  const usedFree = ModelStage.getFreeFastMainCount();
  const prices = ActivityCopyPriceRefManager.getInstance();
  return {
    left: Math.max(free + paid - usedPaid - usedFree, 0),
    isFree: usedFree < free,
    price: prices.getActivityCopyPrice(eActivityCopyPrice.ON_HOOK_FAST, usedPaid + 1)?.cost[0],
  };
}

/** Returns the number of quick fights per day from one of the player's privileges. */
async function allowance(key: string): Promise<number> {
  const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey(key);
  return answer?.effect[0]?.number ?? 0;
}

/** Shows a price on a button. Keeps the old one if there is none. */
function showSpeedUpPrice(button: UIObject, price: Goods | undefined): void {
  if (!price) return;
  const { ModelBag } = DI.ModelMgr;
  ModelBag.setResIcon(button.tm('icon'), price.refId, false);
  button.tm('title').text = `${price.number}${FW.G_W('加速')}`;
}
