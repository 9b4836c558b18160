/*
 * Lets the player raise the grade of his next camel, ask a friend for help at the best grade, and
 * send the caravan. Opening first settles the privilege and then requests the camel. The answers
 * arrive as events, and the `show…` methods redraw the parts concerned. The layer stays invisible
 * until the first camel data. The grade and the privilege are kept in fields because both the
 * price and the recovery time are recalculated when either side of the data changes.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { PrivilegeType, RechargeType } from '#app/enum/recharge';
import type { CmdSilkFriendAgreeBC, CmdSilkMyCamel, CmdSilkPlayer } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { showTimeLeft } from '#app/widgets/show-time-left';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { cargoOf } from '../amounts';
import { blessingOf, silkSetting, sun } from '../settings';
import { effectOf, privilegeTables, showPrivilegeOffer } from './silk-privilege';

/** Upgrades the player's next camel and sends his caravan. */
export class SRselectCamel extends GameLayerProxy {
  override getUIClass = () => LayerSRselectCamel;
  override getUrl = () => 'ui://丝绸之路/组件_丝绸之路_运输';
  override getSortOrder = () => LayerOrder.EjectLevel;
}

/**
 * Card indexes. The card at index 0 shows grade 1, so the index is always the grade minus 1.
 */
const cards = [0, 1, 2, 3, 4, 5];
const bestGrade = cards.length;
/** Number of frames for which the luck bonus shows after opening. */
const luckFrames = 120;
/** Highest grade of free upgrades with the privilege, if its table doesn't say. */
const usualFreeGrade = 2;
/** Extra seconds, in case the server's clock is behind. */
const clockTolerance = 2;

class LayerSRselectCamel extends GameLayer<SRselectCamel> {
  /**
   * The privilege's tables are listed here because the helpers from `silk-privilege` read them
   * synchronously.
   */
  override readonly tables = ['silkCamelRef', 'silkConfigRef', ...privilegeTables] as const;
  override readonly closesForOthers = true;

  /**
   * Current grade, from 1 to `bestGrade`. Changed only by `showCamel`.
   */
  private myLv = 1;
  /**
   * Makes low upgrades free and shortens the recovery. False until `showPrivilege` has its answer.
   */
  private hasPrivilege = false;
  /**
   * Stays true until the luck bonus has been shown, so the bonus appears once per layer.
   */
  private firstOpen = true;

  override init(): void {
    const { com } = this;
    // Hides the unfinished screen. `showCamel` makes it visible.
    com.visible = false;
    for (const at of cards) this.showCard(com.tm(`com_${at}`, Component), at);
    com.tm('btn_up').setClick(this.raise, this);
    com.tm('btn_go').setClick(this.askToStart, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlsilkRoad!.silkRoadFriends.load());
  }

  override enter(): void {
    const { DIEvent, Net } = DI;
    this.listen(DIEvent, DIEventType.SILK_INFO_RETURN, this.showWalks);
    this.listen(DIEvent, DIEventType.SILK_MYCAMEL_INFO_RETURN, this.showCamel);
    this.listen(DIEvent, DIEventType.RECHARGE_TYPE_INFO_CHANGE, this.showPrivilege);
    this.listen(Net, 'CmdSilkFriendAgreeBC', this.escorted);
    this.listen(Net, 'CmdPayBC', this.paid);
    void this.load();
  }

  /** Closes the screen if the camel doesn't load: it would be invisible but block all taps. */
  private async load(): Promise<void> {
    // Awaited first so that the price is already right when the camel appears.
    await this.showPrivilege();
    const isKnown = await DI.ModelMgr.ModelSilk.cmdSilkCamelInfoReqMsg();
    if (!isKnown && this.isValid) this.unload();
  }

  /**
   * Fills the parts of a card that depend on its grade alone, so `init` calls it once per card.
   * The table's time is in seconds: 1800 shows as 30 minutes. Without a row the card shows 0
   * minutes and no goods.
   */
  private showCard(card: Component, at: number): void {
    const row = gradeRow(at + 1);
    card.tm('lb_time').text = `${(row?.time ?? 0) / 60}${FW.G_W('分钟')}`;
    showGoods(card.tm('list', List), cargoOf(row?.reward ?? [], false, blessingOf(sun)));
    card.setSelectedIndex('品质', at);
    card.tm('camel').setSelectedIndex('品质', at);
  }

  // ---- Camel

  private showCamel({ level, luck, luckEvent }: CmdSilkMyCamel): void {
    const { com } = this;
    com.visible = true;
    // Must come before `showPrice`, which reads the grade from the field.
    this.myLv = level;
    for (const at of cards) {
      const card = com.tm(`com_${at}`);
      card.setSelectedPage('select', at === level - 1);
      card.setSelectedPage('logo', !!luck);
    }
    if (luckEvent) {
      // The setting counts tenths of a percent: 150 shows as 15%.
      const [{ number }] = silkSetting('luckEffect');
      com.tm('lb_add_imgfont').text = `${number / 10}%`;
    }
    // The two buttons replace each other: upgrades up to grade 5, a friend's help at grade 6.
    com.tm('btn_up').visible = level !== bestGrade;
    com.tm('btn_help').visible = level === bestGrade;
    this.showPrice();
    const { myInfo } = DI.ModelMgr.ModelSilk;
    // Transports that the model already knows are shown at once, without waiting for their event.
    if (myInfo) this.showWalks(myInfo);
    void this.showLuck(luckEvent);
  }

  private async showLuck(isLucky: boolean): Promise<void> {
    const isFirst = this.firstOpen && isLucky;
    this.com.setSelectedPage('luck', isFirst);
    if (!isFirst) return;
    this.firstOpen = false;
    // The layer may have been closed during these frames, hence the check below.
    await FW.Task.delayFrame(luckFrames);
    if (this.isValid) this.com.setSelectedIndex('luck', 0);
  }

  private showPrice(): void {
    if (this.myLv === bestGrade) return;
    const key = this.com.tm('btn_up');
    // The limit applies to the grade before the upgrade. With a limit of 2, the steps from 1 to 2
    // and from 2 to 3 are free, and the step from 3 to 4 costs.
    const isFree = this.hasPrivilege && this.myLv <= (effectOf('silkWalkLevel') ?? usualFreeGrade);
    key.setSelectedPage('免费', isFree);
    if (isFree) {
      key.tm('lb_desc').text = FW.G_W('丝绸特权免费');
      return;
    }
    // A grade's row holds the price of reaching it, so a camel of grade 3 reads row 4. Only the
    // first item of the price is shown.
    const [cost] = gradeRow(this.myLv + 1)?.consume ?? [];
    if (!cost) return;
    DI.ModelMgr.ModelBag.setResIcon(key.tm('res'), cost.refId, false);
    key.tm('lb_cost').text = `${BigNum.shortNumNew(cost.number)}${FW.G_W('升阶')}`;
  }

  /**
   * Only sends the request. The grade on the screen changes when new camel data arrives.
   */
  private raise(): void {
    if (this.myLv === bestGrade) DI.showTipFW('已达最高品质');
    else void DI.ModelMgr.ModelSilk.cmdSilkCamelLevelUpReqMsg();
  }

  // ---- Transports

  private showWalks({ walkTimes, walkTimesLimit }: CmdSilkPlayer): void {
    const { com } = this;
    // This page is also the state that `askToStart` checks, so it has to follow each change of the
    // count.
    com.setSelectedPage('次数', walkTimes > 0);
    com.setSelectedIndex('恢复', walkTimes === walkTimesLimit ? 0 : 1);
    com.tm('lb_freeTime', Label).setVar('num', walkTimes).setVar('max', walkTimesLimit).flushVars();
    com.tm('btn_up').enabled = walkTimes > 0;
    this.showRecovery();
  }

  /** Counts down to the next available transport, then reloads. */
  private showRecovery(): void {
    const { ModelSilk } = DI.ModelMgr;
    const { walkTimes, walkTimesLimit, walkTimeRecover } = ModelSilk.myInfo ?? {};
    // `showPrivilege` can call this before the player's data has arrived. There is nothing to
    // count down then.
    if (walkTimeRecover === undefined) return;
    const saved = this.hasPrivilege ? (effectOf('silkWalkRecoverReduce') ?? 0) : 0;
    // The reduction is in thousandths: 200 turns an interval of 3600 seconds into 3600 * 800 /
    // 1000 = 2880.
    const interval = (silkSetting('walkTimeRecover') * (1000 - saved)) / 1000;
    // A point in time, not a duration: the server's time stamp plus the interval. It is 0 when all
    // transports are available, as nothing recovers then.
    const next = walkTimes === walkTimesLimit ? 0 : walkTimeRecover + interval + clockTolerance;
    const onEnd = () => void ModelSilk.cmdSilkInfoReqMsg();
    showTimeLeft(this, this.com.tm('lb_lessTime'), next, { onEnd });
  }

  private askToStart(): void {
    // Index 0 is the page that `showWalks` selects when no transport is left.
    if (!this.com.tmc('次数').selectedIndex) {
      DI.showTipFW('运输剩余次数不足，请等待恢复');
      return;
    }
    DI.CtrlMgr.CtrlTip.showPanelTip({
      title: FW.G_W('提示'),
      tip: `${FW.G_W('已选择【')}${FW.G_W(gradeRow(this.myLv)?.name ?? '')}${FW.G_W('】,是否开始运输？')}`,
      isDouble: true,
      showCheckBox: true,
      checkBoxKey: 'silkGO',
      checkBoxText: FW.G_W('本次登录不提示'),
      isCheck: true,
      // Closes the screen without waiting for the server's answer.
      rightCallback: () => {
        void DI.ModelMgr.ModelSilk.cmdSilkCamelWalkCSReqMsg();
        this.unload();
      },
    });
  }

  /** Called when a friend has agreed to escort the caravan, which starts at once. */
  private escorted(friend?: CmdSilkFriendAgreeBC): void {
    const { ModelSilk } = DI.ModelMgr;
    const name = friend?.friendPlayerName ?? '';
    DI.showTip(`${FW.G_W('您的好友【')}${name}${FW.G_W('】同意护卫,开始运输')}`);
    // The start has changed both the player's own data and the trade road on view, so both are
    // requested again.
    void ModelSilk.cmdSilkInfoReqMsg();
    void ModelSilk.cmdSilkInfoCSReqMsg(ModelSilk.silkInfo?.scene);
    this.unload();
  }

  // ---- Privilege

  private async showPrivilege(): Promise<void> {
    // Runs on opening and again whenever recharge data changes, so a purchase takes effect while
    // the screen is open.
    const isBought = await DI.ModelMgr.ModelAct.getHasPrivilegeBuy(PrivilegeType.Silk);
    if (!this.isValid) return;
    this.hasPrivilege = isBought;
    this.showRecovery();
    // Offered only to players without the privilege, and only where the platform's SDK allows
    // payments.
    const isOffered = !isBought && DI.SDKMgr.getSDK().isCanPay();
    this.com.setSelectedPage('特权', isOffered);
    // While the screen is invisible the grade isn't known yet. `showCamel` shows the price later.
    if (this.com.visible) this.showPrice();
    if (isOffered) showPrivilegeOffer(this.com.tm('com_teQuan', Component));
  }

  /**
   * Doesn't look at what was bought. It requests the recharge data, whose change event leads to
   * `showPrivilege`, and reloads the camel and the transports.
   */
  private paid(): void {
    const { ModelAct, ModelSilk } = DI.ModelMgr;
    const type = DI.Ref.RefMgrrechargeRef.getRef('key', RechargeType.Privilege)?.refId;
    if (type) void ModelAct.requestCmdRechargeTypeInfo(type);
    void ModelSilk.cmdSilkCamelInfoReqMsg();
    void ModelSilk.cmdSilkInfoReqMsg();
  }
}

/**
 * Undefined for a grade without a row, so callers supply their own fallback. As a `const` below
 * the class it is ready in time, because layers only run after the module has loaded.
 */
const gradeRow = (level: number): RefRow<'silkCamelRef'> | undefined =>
  DI.Ref.RefMgrsilkCamelRef.getRef('level', level);
