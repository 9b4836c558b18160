import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { RequestTaskBoilWineRecharge } from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { showGoods } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { isClaimable, isTaken, rechargeTiers, spiritTiers, type Taken, type Tier } from './tiers';

interface Opening {
  tlCmdRewardState: Taken;
}

/** Window that lists all rewards of one kind. */
abstract class WineTiers<Params extends Opening> extends GameLayerProxy<Params> {
  abstract override getUIClass: () => new () => LayerWineTiers<Params>;
  override getSortOrder = () => LayerOrder.EjectLevelP;

  /** Updates the window, if it is open. `amount` is the player's spirit or payments. */
  updateList(taken: Taken, amount: number): void {
    this.ui?.updateList(taken, amount);
  }
}

/** Rewards for payments. */
export class ActivityWineHeroTotalReward extends WineTiers<Opening & { rechargeNum: number }> {
  override getUIClass = () => LayerActivityWineHeroTotalReward;
  override getUrl = () => 'ui://煮酒论英雄/组件_煮酒论英雄_累计奖励';
}

/** Rewards for spirit (豪气值). */
export class ActivityWineHeroLevelReward extends WineTiers<Opening & { hqzNum: number }> {
  override getUIClass = () => LayerActivityWineHeroLevelReward;
  override getUrl = () => 'ui://煮酒论英雄/组件_煮酒论英雄_豪气奖励';
}

abstract class LayerWineTiers<Params extends Opening> extends GameLayer<WineTiers<Params>> {
  override readonly tables = ['taskBoilWineHeroRechargeRef', 'taskBoilWineHeroRewardRef'] as const;
  override readonly closesForOthers = true;

  private taken: Taken = [];
  private amount = 0;

  protected abstract amountOf(opening: Params): number;
  protected abstract tiers(): readonly Tier[];
  protected abstract describe(tier: Tier): string;
  /** Converts an amount for display. */
  protected shown(amount: number): number {
    return amount;
  }

  override init(opening: Params): void {
    this.com.tm('list', List).initVirtualList(this, this.showTier);
    this.updateList(opening.tlCmdRewardState, this.amountOf(opening));
  }

  updateList(taken: Taken, amount: number): void {
    this.taken = taken;
    this.amount = amount;
    this.com.tm('text_own', Label).setVar('num', this.shown(amount)).flushVars();
    const tiers = this.tiers().toSorted((a, b) => Number(isTaken(a, taken)) - Number(isTaken(b, taken)));
    this.com.tm('list', List).update(tiers);
  }

  private showTier(_index: number, row: Component, tier: Tier): void {
    const canTake = isClaimable(tier, this.amount, this.taken);
    row.setSelectedPage('领取', isTaken(tier, this.taken) ? '已领取' : '领取');
    row.setSelectedPage('可领取', canTake);
    row.tm('text_condition').text = this.describe(tier);
    showGoods(row.tm('reward_list', List), tier.reward);
    const key = row.tm('btn_get');
    key.enabled = canTake;
    key.setSelectedPage('红点', canTake);
    key.setClick(() => this.take(tier));
  }

  private async take({ id }: Tier): Promise<void> {
    const answer = await sendOnce(new RequestTaskBoilWineRecharge({ id }));
    if (!answer) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward?.tlCmdGoods);
    if (this.isEnter) this.updateList([...this.taken, { id }], this.amount);
    DI.CtrlMgr.CtrlActivity!.activityWineHero.refreshMain();
  }
}

class LayerActivityWineHeroTotalReward extends LayerWineTiers<Opening & { rechargeNum: number }> {
  protected override amountOf = ({ rechargeNum }: { rechargeNum: number }) => rechargeNum;
  protected override tiers = rechargeTiers;
  protected override shown = GameConsts.changeGold;
  protected override describe = ({ id }: Tier) =>
    FW.G_W(DI.Ref.RefMgrtaskBoilWineHeroRechargeRef.getRef('id', id)!.rewardDesc);
}

class LayerActivityWineHeroLevelReward extends LayerWineTiers<Opening & { hqzNum: number }> {
  protected override amountOf = ({ hqzNum }: { hqzNum: number }) => hqzNum;
  protected override tiers = spiritTiers;
  protected override describe = ({ value }: Tier) => StringUtil.format(FW.G_W('豪气值达到{0}可领取'), value);
}
