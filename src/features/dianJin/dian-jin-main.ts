/*
 * Shows three ways to get gold and sends the purchases, singly or all together after a
 * confirmation in `DianJinAllTips`. The field `info` keeps the server's last answer: `updateView`
 * fetches it, `showWays` draws it, and `easySendPurchaseGold` counts it down between two fetches.
 * The layer can be left while a request is under way, so code that continues after a wait checks
 * `isEnter` or `isValid` before it goes on with the screen.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { NormalInfoType } from '#app/enum/help-text';
import { PurchaseGoldType } from '#app/generated/enums';
import type { CmdPlayerPurchaseGoldInfoRspMsg, CmdPlayerPurchaseGoldRspMsg } from '#app/generated/messages';
import { RequestPlayerPurchaseGold, RequestPlayerPurchaseGoldInfo } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { refreshAt } from '#app/widgets/refresh-at';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { unlessDayChanged } from '#app/widgets/trade/unless-day-changed';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { DianJinAllTips } from './dian-jin-all-tips';

const { Free, Lower, Advanced, All } = PurchaseGoldType;

/**
 * The three ways to get gold, from left to right. `column` of `playerLevelRef` holds the amount at the player's level.
 */
const ways = [
  { type: Free, column: 'freeGold' },
  { type: Lower, column: 'lowerPurchaseGold' },
  { type: Advanced, column: 'advancedPurchaseGold' },
] as const;

/** Keys of the costs in `constantConfigRef`. The free way has none. */
const costKeys: Partial<Record<PurchaseGoldType, 'lowerPurchaseCost' | 'advancedPurchaseCost'>> = {
  [Lower]: 'lowerPurchaseCost',
  [Advanced]: 'advancedPurchaseCost',
};

/** Screen where the player gets gold, free or for diamonds, a few times a day. */
export class DianJinMain extends GameLayerProxy {
  override getUIClass = () => LayerDianJinMain;
  override getUrl = () => 'ui://点金/组件_点金';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

class LayerDianJinMain extends GameLayer<DianJinMain> {
  override readonly tables = ['playerLevelRef', 'vipLevelRef', 'playerResRef', 'constantConfigRef'] as const;
  override readonly closesForOthers = true;

  private info: CmdPlayerPurchaseGoldInfoRspMsg | undefined;

  override init(): void {
    const { com } = this;
    com.setSelectedPage('提审服', DI.ModelMgr.ModelPublicData.isTiShenServer);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.dianjin));
    com.tm('btn_getMore').setClick(this.onBtnGetMoreClick, this);
    com.tm('btn_quick').setClick(this.onBtnQuickClick, this);
    // Components are numbered from 1 and the array from 0, so `ways[0]`, the free way, belongs to
    // `btn_get1` and `goldIcon1`. Reordering `ways` would move the ways to other buttons.
    for (const [at, { type }] of ways.entries()) {
      com.tm2(`btn_get${at + 1}`).setClick(() => this.easySendPurchaseGold(type));
      DI.ModelMgr.ModelBag.setResIcon(com.tm2(`goldIcon${at + 1}`), Currency.gold, false);
    }
    // With an empty list no way has an entry, so this draws costs and amounts but leaves the
    // remaining counts alone.
    this.showWays([]);
  }

  override enter(): void {
    // Only a change that carries a VIP level fetches again. A change of diamonds alone, as after a
    // purchase, does not.
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', (_player, changes) => {
      if (changes.vipLevel !== undefined) void this.updateView(true);
    });
    void this.updateView(true);
  }

  /**
   * Fetches the info when `force` is set or when none is held yet. Otherwise it draws the held
   * one, which a purchase may just have counted down.
   */
  private async updateView(force = false): Promise<void> {
    const { com } = this;
    com.tm('btn_getMore').visible = DI.SDKMgr.getSDK().isCanPay();
    const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey('purchaseGoldAll');
    if (!this.isEnter) return;
    // Without an answer the page stays as it was. An answer without effects counts as 0, which
    // hides the purchase of everything.
    if (answer) com.setSelectedPage('一键点金', (answer.effect[0]?.number ?? 0) > 0);
    if (force || !this.info) {
      // If the request brings no answer, the previous info stays, so the screen keeps its last
      // known counts.
      this.info = (await DI.Net.send(new RequestPlayerPurchaseGoldInfo())) ?? this.info;
    }
    if (!this.isEnter || !this.info) return;
    this.showWays(this.info.info);
    const { nextRefreshTime = 0 } = this.info;
    showTimeLeft(this, com.tm('text_refreshTime'), nextRefreshTime);
    // Forced, because the held info would still carry the used-up counts from before the refresh.
    // The new run then sets the timer for the following refresh.
    refreshAt(this, [nextRefreshTime], () => this.updateView(true));
  }

  /** Shows amounts and remaining purchases. Until the server has answered, the amounts come from the level table. */
  private showWays(info: CmdPlayerPurchaseGoldInfoRspMsg['info']): void {
    const { com } = this;
    const level = DI.Ref.RefMgrplayerLevelRef.getRef('playerLevelRefId', DI.CacheMgr.getCmdPlayer()!.level);
    for (const [at, { type, column }] of ways.entries()) {
      const place = at + 1;
      showCost(com.tm2(`btn_get${place}`, Component), costOf(type));
      const way = info.find(entry => entry.type === type);
      com.tm2(`text_getNum${place}`).text = BigNum.shortNum(way?.baseGold ?? level?.[column] ?? 0);
      // Without an entry the count is unknown, so the text and the page for a used-up way stay
      // untouched instead of showing 0.
      if (!way) continue;
      com.tm2(`text_remain${place}`).text = String(way.surplusCount);
      com.setSelectedPage(`完成${place}`, way.surplusCount <= 0);
    }
  }

  private async easySendPurchaseGold(type: PurchaseGoldType, isAll = false): Promise<void> {
    const answer = await sendOnce(new RequestPlayerPurchaseGold({ type }));
    if (!this.isEnter) return;
    // Looked up after the wait, so that the entry belongs to the info held now and not to one that
    // was replaced in the meantime.
    const way = this.info?.info.find(entry => entry.type === type);
    if (answer) {
      showGain(answer);
      // `All` is not in `ways`, so `findIndex` gives -1. Raising that to 0 lets the animation
      // start at `goldIcon1`.
      const at = Math.max(
        ways.findIndex(each => each.type === type),
        0,
      );
      void DI.CtrlMgr.CtrlTip.showShouJiAni(this.com.tm2(`goldIcon${at + 1}`));
    }
    if (answer && this.info && way) {
      // The entry is part of `info`, so this changes what later calls draw and what the dialog for
      // all purchases counts, for example from 5 to 4.
      way.surplusCount--;
      // `updateView` first waits for an answer. Until then the button of the last purchase would stay.
      this.showWays(this.info.info);
    }
    // After a successful single purchase the local count is enough, and the info is not fetched.
    // Buying everything changes several counts, and a failure may mean that the held ones are out
    // of date, so both fetch anew.
    await this.updateView(isAll || !answer);
  }

  private onBtnQuickClick(): void {
    const { info } = this;
    if (!info) return;
    // The free way counts too. With one free purchase left and the paid ones used up, the dialog
    // still opens, with a total of 0.
    if (info.info.every(({ surplusCount }) => surplusCount <= 0)) {
      DI.showTipFW('次数不足');
      return;
    }
    // The prices come from `costOf`, as do those on the buttons, so both agree. The wrapped
    // purchase has its arguments fixed in the closure and does not depend on `params`.
    this.proxy.addPanel(DianJinAllTips, {
      cmdPlayerPurchaseGoldInfoRspMsg: info,
      tmCost: new Map([Lower, Advanced].map(type => [type, costOf(type).number])),
      confirmCallBack: {
        // At midnight all purchases are renewed, so that the total cost rises.
        callBack: unlessDayChanged(
          () => this.easySendPurchaseGold(All, true),
          () => this.askAgain(),
        ),
        caller: this,
        params: [All, true],
      },
    });
  }

  /**
   * The fetch must finish first, since `onBtnQuickClick` hands the held info to the dialog. With
   * the old counts, the new question would repeat the old total.
   */
  private async askAgain(): Promise<void> {
    await this.updateView(true);
    if (this.isEnter) this.onBtnQuickClick();
  }

  private async onBtnGetMoreClick(): Promise<void> {
    const hasOpened = await DI.ModelMgr.ModelTask.openFuncById(eCARD_FUNCTION_TYPE.HUODONGZHONGXIN);
    // The screen closes only if the other function has opened. Otherwise the player stays here.
    if (hasOpened && this.isValid) this.unload();
  }
}

/**
 * Only the first entry of the setting counts. A way without a key and an empty setting both give
 * the number 0, which `showCost` treats as free.
 */
function costOf(type: PurchaseGoldType): Goods {
  const cost = costKeys[type] && DI.Ref.setting('constantConfigRef', costKeys[type]);
  return cost?.[0] ?? { refId: Currency.gold, number: 0 };
}

/**
 * For the number 0 it selects the free page and leaves icon and title alone. If the resource has
 * no row, the key still switches to the page with a price, but keeps its old icon and title.
 */
function showCost(key: Component, { refId, number }: Goods): void {
  key.setSelectedPage('免费', !number);
  const cost = DI.Ref.RefMgrplayerResRef.getRef('refId', refId);
  if (!number || !cost) return;
  key.tm('icon').icon = ResourceMgr.handlePath(cost.icon ?? '');
  key.tm('title').text = StringUtil.format(FW.G_W('{0}领取'), number);
}

/**
 * Announces only the first of the goods. An answer without goods causes neither sound nor text.
 */
function showGain({ reward }: CmdPlayerPurchaseGoldRspMsg): void {
  const [gain] = reward?.tlCmdGoods ?? [];
  if (!gain) return;
  const { CtrlAudio, CtrlDianJin } = DI.CtrlMgr;
  CtrlAudio.playSound('sound_ui_coin');
  const text = StringUtil.format(
    FW.G_W('{0}(VIP{1}加成)'),
    BigNum.shortNum(gain.number),
    DI.CacheMgr.getCmdPlayer()!.vipLevel,
  );
  CtrlDianJin!.showTip(text, DI.ModelMgr.ModelBag.getResIconById(gain.refId));
}
