/*
 * Shows the milestones of one ranking and lets the player claim their rewards. `steps` joins the
 * ranking's reward table with the state cached in `ModelRank`, which must be loaded before the
 * panel opens. A claim goes through the model, which updates its cache and dispatches
 * `RANK_REWARD_INFO`. The listener in `enter` then rebuilds the rows from that cache, so the panel
 * keeps no state of its own about claims.
 */
import { GamePanel, GamePanelProxy } from '#app/base/game-panel';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import type { CmdRankType } from '#app/generated/enums';
import type { CmdPlayerSimpleInfo } from '#app/generated/messages';
import { goodsTables } from '#app/ref/goods-ranges';
import type { RefRow } from '#app/ref/ref-rows';
import type { TableName } from '#app/ref/table-names';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { showAvatar } from '#app/widgets/players/show-avatar';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { RankRewardInfo } from './rank-reward-info';

/** Milestones of a ranking. When one player reaches a milestone, all players get its reward. */
export class RankReward extends GamePanelProxy<CmdRankType> {
  override getUIClass = () => PanelRankReward;
  override getUrl = () => 'ui://排行榜/组件_排行榜_奖励';
  override getSortOrder = () => LayerOrder.EjectLevel;
  override getHasBackground = () => true;
}

/**
 * The reward table of each ranking is read with the row type of table 12.
 */
interface Step extends RefRow<'rankRewardRef_12'> {
  /**
   * False once the reward is taken, even if the server still lists it as claimable.
   */
  canTake: boolean;
  isTaken: boolean;
  /** First player who reached it. */
  first: CmdPlayerSimpleInfo | null | undefined;
}

class PanelRankReward extends GamePanel<RankReward> {
  override readonly closesForOthers = true;
  override readonly tables = goodsTables();

  private list!: List;

  private get type(): CmdRankType {
    return this.proxy.initParams;
  }

  override async initAsync(type: CmdRankType): Promise<void> {
    await super.initAsync(type);
    // The name of this table depends on the ranking, so it can't be among the fixed `tables`. It
    // is loaded here, before `init` reads its rows.
    await DI.Ref.preload(`rankRewardRef_${type}` as TableName);
  }

  override init(): void {
    this.list = this.com.tm('list', List);
    this.list.initVirtualList(this, this.showStep);
    const steps = this.steps();
    this.list.update(steps);
    // The list opens at the first reward to claim, or else at the first one not yet taken. With
    // the steps taken, claimable, open that is index 1, and with taken, taken, open it is 2. If
    // all are taken, both searches give -1 and the list stays at the top.
    const waiting = steps.findIndex(({ canTake }) => canTake);
    const next = waiting >= 0 ? waiting : steps.findIndex(({ isTaken }) => !isTaken);
    if (next >= 0) this.list.scrollToView(next, false, true);
  }

  override enter(): void {
    // Updates the rows without scrolling again, so a claim doesn't move the list to another
    // milestone.
    this.listen(DI.DIEvent, DIEventType.RANK_REWARD_INFO, () => this.list.update(this.steps()));
  }

  private steps(): Step[] {
    const { ModelRank } = DI.ModelMgr;
    // Without cached data both lists are empty, and each milestone appears as neither taken nor
    // claimable.
    const { take = [], canTake = [] } = ModelRank.getCmdRankRewardItem(this.type) ?? {};
    const rows = DI.Ref.getRefMgrByName(`RefMgrrankRewardRef_${this.type}`)?.getRefAll() ?? [];
    return (rows as readonly RefRow<'rankRewardRef_12'>[]).map(row => ({
      ...row,
      isTaken: take.includes(row.id),
      canTake: canTake.includes(row.id) && !take.includes(row.id),
      first: ModelRank.getTlCmdRankItemPass(this.type, row.id)[0]?.cmdPlayerSimpleInfo,
    }));
  }

  private showStep(_index: number, row: Component, step: Step): void {
    const { id, desc, reward, canTake, isTaken, first } = step;
    row.setSelectedPage('已领取', isTaken);
    row.setSelectedPage('红点', canTake);
    row.setSelectedPage('玩家', !!first);
    row.tm('title').text = FW.G_W(desc);
    row.tm('text_playerName').text = first?.name ?? '';
    showAvatar(row.tm('com_head'), first, false);
    row.tm('rect_info').setClick(() => this.openRewardedPlayers(id));
    const cell = row.tm('com_item', ViewGoods);
    // The row has room for one item and shows the first. The message after a claim gets the whole
    // reward.
    cell.updateByCmdGoods(reward[0]);
    // The item's own tips are off while the reward can be claimed, because a tap on the row is
    // then a claim.
    cell.showTips = !canTake;
    // The whole row claims the reward.
    if (canTake) row.setClick(() => this.take(step));
    else row.clearClick();
  }

  private async openRewardedPlayers(refId: number): Promise<void> {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    const answer = await DI.ModelMgr.ModelRank.requestCmdRankRewardItemInfo(this.type, refId);
    // `RankRewardInfo` takes its players from the model, so the answer has to be there first.
    if (answer && this.isValid) this.proxy.addPanel(RankRewardInfo, { rankType: this.type, refId });
  }

  private async take({ id, reward }: Step): Promise<void> {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    const answer = await DI.ModelMgr.ModelRank.requestCmdRankRewardTake(this.type, id);
    // By now the model has stored the new state and dispatched its event, so only the reward is
    // left to show. After a failed claim nothing changes.
    if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(reward);
  }
}
