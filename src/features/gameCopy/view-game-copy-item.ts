/*
 * Paints one row of a stage list and handles its three buttons. `setData` stores the stage with
 * two callbacks, then fills the row from the player's level and power and from the progress in
 * `ModelGameCopy`. The click handlers work on that stored stage and check its state anew, so they
 * do nothing until `setData` has found a row. `status`, `isInReach` and `freeSweeps` assert that a
 * stage is stored and must not be read earlier.
 */
import { ViewExtend } from '#app/base/view-extend';
import { DI } from '#app/controller/di';
import { eCommonTrialStageStatus } from '#app/enum/campaign';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { List } from '#platform/ui/list';
import { offerSweep } from './sweep-offers';

type Stage = RefRow<'commonTrialRef'>;

/** Page indices of 按钮. */
const buttonPages = { closed: 0, fight: 1, sweep: 2 };

/** Row of a stage in a daily copy, with buttons to fight and to sweep it. */
export class ViewGameCopyItem extends ViewExtend {
  static readonly urls = ['ui://战役/组件_战役_日常副本_列表项'];

  static readonly __cname = 'ViewGameCopyItem';

  private stage: Stage | undefined;
  private challenge: ((type: number, refId: number) => void) | undefined;
  private sweep: ((type: number, refId: number, times: number) => void) | undefined;

  override setupAfterAdd(): void {
    super.setupAfterAdd();
    this.tm('btn_challenge').setClick(this.onClickChallenge, this);
    this.tm('btn_unOpend').setClick(this.showRequirement, this);
    this.tm('btn_mop_up').setClick(this.onClickSweep, this);
  }

  override destroy(): void {
    this.stage = undefined;
    this.challenge = undefined;
    this.sweep = undefined;
    super.destroy();
  }

  /** @param refId - the stage, a row of `commonTrialRef` */
  setData(refId: number, challenge: typeof this.challenge, sweep: typeof this.sweep): void {
    const stage = DI.Ref.RefMgrcommonTrialRef.getRef('refId', refId);
    if (!stage) return;
    // Stored before the row is painted, because the getters used below read `this.stage`.
    Object.assign(this, { stage, challenge, sweep });
    const { name, type, power, playerLevel, stageRefId } = stage;
    const { ModelGameCopy } = DI.ModelMgr;
    // A name without a digit gets a 1 to match the page names: `试炼` selects page `试炼1`, while
    // `试炼2` is used as it stands.
    this.tm('item_icon').setSelectedPage('难度', /\d/.test(name) ? name : `${name}1`);
    showGoods(this.tm('list_prop', List), DI.Ref.getStageRefByRefId(stageRefId)?.reward);
    this.setSelectedPage('推荐', ModelGameCopy.getRecommendChallengeStage(type)?.refId === refId);

    const isPassed = this.status === eCommonTrialStageStatus.PASS;
    // Too little power outranks a passed stage: with 900 power and 1000 required, the closed page
    // shows even after a victory. The level plays no part here; it greys and relabels the
    // challenge button instead.
    this.setSelectedIndex(
      '按钮',
      isBelowPower(stage) ? buttonPages.closed : isPassed ? buttonPages.sweep : buttonPages.fight,
    );
    this.tm('lb_battle_power').text = StringUtil.format(FW.G_W('战力{0}开启'), BigNum.shortNum(power));
    const opening = StringUtil.format(FW.G_W('{0}级开启'), playerLevel);
    this.tm('btn_challenge').text = isBelowLevel(stage) ? opening : FW.G_W('挑战');
    this.tm('btn_challenge').grayed = isBelowLevel(stage) || !this.isInReach;

    const isFree = this.freeSweeps > 0;
    this.tm('btn_challenge').setSelectedPage('红点', isFree && this.isInReach && isReady(stage));
    this.tm('btn_mop_up').setSelectedPage('免费次数', isFree);
    this.tm('btn_mop_up').setSelectedPage('红点', isFree);
    this.tm('btn_mop_up.lb_cost_money').text = String(ModelGameCopy.priceOfSweeps(type, 1));
  }

  private get status(): eCommonTrialStageStatus | undefined {
    const { type, refId } = this.stage!;
    return DI.ModelMgr.ModelGameCopy.getChallengeStage(type, refId)?.status;
  }

  private get isInReach(): boolean {
    // `UNLOCK` is treated as still locked. A stage whose status is unknown counts as in reach.
    return this.status !== eCommonTrialStageStatus.UNLOCK;
  }

  private get freeSweeps(): number {
    return DI.ModelMgr.ModelGameCopy.getChallengeInfo(this.stage!.type)?.challengeLeftCount ?? 0;
  }

  /** Returns to a running battle of this copy, if there is one. */
  private onClickChallenge(): void {
    const { stage } = this;
    // A running battle ends the click here, before reach, level and power are checked.
    if (!stage || DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(stage.stageRefId, true)) return;
    if (!this.isInReach) {
      this.showRequirement();
    } else if (isReady(stage) && DI.ModelMgr.ModelGameCopy.Dict.has(stage.type)) {
      this.challenge?.(stage.type, stage.refId);
    }
  }

  private showRequirement(): void {
    const { stage } = this;
    // The tip appears only if the earlier stage is the sole obstacle, so a player short of level
    // or power gets none.
    if (!stage || !isReady(stage) || this.isInReach) return;
    const before = DI.Ref.RefMgrcommonTrialRef.getRef('refId', stage.preRefId);
    if (before) DI.showTip(StringUtil.format(FW.G_W('通关{0}开启'), before.name));
  }

  private onClickSweep(): void {
    const { stage } = this;
    if (!stage) return;
    // Free sweeps are used up first. The paid path bypasses the `sweep` callback: `offerSweep`
    // checks the purchases left, asks for diamonds and calls the model itself.
    if (this.freeSweeps > 0) this.sweep?.(stage.type, stage.refId, 1);
    else void offerSweep(stage);
  }
}

/**
 * Reaching the required level exactly is enough. Without player data the level counts as 0.
 */
const isBelowLevel = ({ playerLevel }: Stage): boolean =>
  (DI.CacheMgr.getCmdPlayer()?.level ?? 0) < playerLevel;
const isBelowPower = ({ power }: Stage): boolean => (DI.CacheMgr.getCmdPlayer()?.power ?? 0) < power;
const isReady = (stage: Stage): boolean => !isBelowLevel(stage) && !isBelowPower(stage);
