/*
 * Draws the guardian and the team from the model's challenge info, and leads to the panels, the
 * hall and the line-up. Changes of the cache or the team redraw at once through `updateView`,
 * while answers about joining, creating or battling first go through `load`, which requests the
 * info again. The news of a battle takes another path: `enterBattle` fetches the report, adds the
 * reward and the winner, and hands it to the battle controller.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { NormalInfoType } from '#app/enum/help-text';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { showBadge } from '#app/game/red-dot/show-badge';
import { CmdCrossServerBattleType } from '#app/generated/enums';
import type { CmdStarsBattleIdBC } from '#app/generated/messages';
import { RequestGetBattleReport } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { fillCell } from '#app/widgets/goods/show-goods';
import { FW } from '#framework/fw';
import { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';
import { StarCreateGroup } from '../hall/star-create-group';
import { battlesLeft, beatenGuardians, nextGuardian, seats, showMember, stageOf } from '../star-team';
import { StarRank } from './star-rank';
import { StarSweep } from './star-sweep';

/** Main screen of the guardian battles: the next guardian and the player's team. */
export class StarsBattleMain extends GameLayerProxy {
  override getUIClass = () => LayerStarsBattleMain;
  override getUrl = () => 'ui://星辰命格/组件_星辰挑战_主界面';
  override getHasBackground = () => true;
}

/** `result` of a team battle. All other values mean a repeated victory. */
const [defeat, firstVictory] = [1, 2];

class LayerStarsBattleMain extends GameLayer<StarsBattleMain> {
  override readonly tables = ['starsConfigRef', 'starsChallengeRef', 'stageRef_53', 'ornamentRef'] as const;
  override readonly closesForOthers = true;

  /**
   * Owned by this layer, which destroys it before showing another model and on release.
   */
  private guardian: SoldierAni | undefined;
  /**
   * Model id of the last guardian shown. It spares the animation a restart on each redraw.
   */
  private shownModel: number | undefined;

  override init(): void {
    const { com } = this;
    const { CtrlMgr, ModelMgr } = DI;
    // Makes a click handler. The controller is read at the click, not while the layer is being set
    // up.
    const open = (name: 'openLayerStarAllianceHall' | 'openLayerStarsBattleFormation') => () =>
      CtrlMgr.CtrlStarHoroscope![name]();
    com.tm('按钮_创建队伍').setClick(() => this.proxy.addPanel(StarCreateGroup));
    com.tm('按钮_结盟大厅').setClick(open('openLayerStarAllianceHall'));
    com.tm('按钮_我的队伍').setClick(open('openLayerStarsBattleFormation'));
    com.tm('按钮_扫荡').setClick(() => this.proxy.addPanel(StarSweep));
    com.tm('按钮_挑战').setClick(() => ModelMgr.ModelStars.requestBeginBattle());
    com.tm('按钮_日志').setClick(() => this.proxy.addPanel(StarRank));
    com.tm('按钮_帮助').setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.xingchentiaozhan));
    showBadge(this, com.tm('按钮_我的队伍'), RedDotType.RDStarsApply);
  }

  override enter(): void {
    const { CacheMgr, DIEvent, Net } = DI;
    this.listen(CacheMgr.changed, 'CmdStarsVO', this.updateView);
    this.listen(DIEvent, DIEventType.STAR_BATTLE_TEAM_CHANGE, this.updateView);
    this.listen(Net, 'CmdStarsJoinTeamCSRspMsg', this.load);
    this.listen(Net, 'CmdStarsCreateTeamCSRspMsg', this.load);
    this.listen(Net, 'CmdStarsBattleCSRspMsg', this.load);
    this.listen(Net, 'CmdStarsBattleIdBC', news => news && this.enterBattle(news));
    // After a reconnect the layer closes instead of redrawing. Opening it again requests the info
    // anew.
    this.listen(Net, 'reconnectOK', this.unload);
    // Draws what the model already holds, so that the screen is filled while `load` waits.
    this.updateView();
    void this.load();
  }

  override exit(): void {
    DI.ModelMgr.ModelStars.callClose();
  }

  override release(): void {
    this.guardian?.destroy();
  }

  private async load(): Promise<void> {
    await DI.ModelMgr.ModelStars.requestStarChallengeInfo();
    // The layer can be closed during the request, and its components must not be touched then.
    if (this.isValid) this.updateView();
  }

  private updateView(): void {
    const { com } = this;
    const team = DI.ModelMgr.ModelStars._starsChallengeInfo;
    // The level of the team goes first. The player's own next guardian counts only without a team.
    const level = team?.rank ?? nextGuardian();
    const stage = stageOf(level);
    com.tm('lb_rank', Label).setVar('rank', level).flushVars();
    com.tm('lb_name').text = FW.G_W(stage.stageName);
    com.tm('lb_teamName').text = FW.G_W(stage.stageName);
    com.setSelectedPage('队伍', !!team);
    com.tm('文本_剩余通关次数', Label).setVar('count', battlesLeft()).flushVars();
    // A team can fight a guardian that the player has beaten before. With 5 beaten, the first
    // reward is marked as received at level 4, but not at level 6.
    const isBeaten = level <= beatenGuardians();
    const list = com.tm('list', List);
    // Set up again on each update, because the row function holds the `isBeaten` of its own call.
    // It must come before `update`, which draws the rows.
    list.init(undefined, (_index, row: Component, goods: Goods) => {
      fillCell(row.tm('com_icon'), goods);
      row.setSelectedPage('领取', isBeaten);
    });
    list.update(stage.firstReward ?? []);
    // `at` is the place in the team, counted from 0, and `seat` is the number in the component's
    // name. Without a team the seats are still drawn, with no team passed on.
    for (const [at, seat] of seats.entries()) showMember(com.tm(`com_head${seat}`, Component), team, at);
    this.showGuardian(stage);
  }

  private showGuardian({ modelId = 0, scale }: RefRow<'stageRef_53'>): void {
    if (this.shownModel === modelId) return;
    this.shownModel = modelId;
    this.guardian?.destroy();
    this.guardian = SoldierAni.createHero2(modelId);
    // `shownModel` is already set here, so a model without an animation is not tried again on the
    // next redraw.
    if (!this.guardian) return;
    const { container } = this.guardian;
    const size = scale?.scale ?? 1;
    container.setScale(size, size);
    container.setPosition(0, 20);
    this.com.tm('pos', Component).addChild(container);
    this.guardian.playBigIdle();
  }

  /** Opens the team's battle report, with the player's own reward and result. */
  private async enterBattle({ reportId, result }: CmdStarsBattleIdBC): Promise<void> {
    const request = new RequestGetBattleReport({ battleId: reportId, type: CmdCrossServerBattleType.stars });
    const report = (await DI.Net.send(request))?.report;
    const playerId = DI.CacheMgr.getCmdPlayer()?.playerId;
    // Checked after the wait: without a report or a player, or with the layer closed, no battle is
    // opened.
    if (!report || !playerId || !this.isValid) return;
    const stage = DI.Ref.RefMgrstageRef_53.getRef('stageRefId', report.stageRefId);
    // The reward is looked up in the stage table by the report's stage. An unknown stage gives an
    // empty list.
    const reward = (result === firstVictory ? stage?.firstReward : stage?.reward) ?? [];
    const tlCmdGoods = reward.map(({ refId, number }) => ({ refId, number, id: 0 }));
    report.cmdBattleReward = { playerId, reward: { tlCmdGoods } };
    // For a team battle the player himself is named as the winner, whichever id the report came
    // with. After a defeat that id stays.
    if (result !== defeat) report.winPlayerId = playerId;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.xingchentiaozhan });
  }
}
