/*
 * Runs the boss screen, where the player looks through chapters, watches HP and damage ranking,
 * and fights, sweeps or buys attempts. `updateView` only sends requests; the answers come back as
 * events, and `refreshInfo` stores them in `curBossInfo` and the attempts. Each selection of a
 * boss goes through `onClickBoss`, which needs `curBossInfo` and redraws the chapter with its
 * rewards and HP. Attacks of other members change the same stored info through `followHunt`,
 * except while the player's own battle is being shown.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { heroFormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { CmdRankType } from '#app/generated/enums';
import type {
  CmdGuildBossBattleInfoBC,
  CmdGuildCurrBossInfoRspMsg,
  CmdRankDataInfo,
} from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { SoldierAni } from '#app/unit-ani/soldier-ani';
import { showGoods } from '#app/widgets/goods/show-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { askToConfirm } from '../ask-to-confirm';
import { guildSetting } from '../settings';
import { BossAttempts } from './boss-attempts';
import { BossBuff } from './boss-buff';
import { BossHealth } from './boss-health';
import { type ChapterState, chapterState } from './chapter-state';

/** Screen of the boss that all members of the guild fight. */
export class GuildBossMain extends GameLayerProxy {
  override getUIClass = () => LayerGuildBossMain;
  override getUrl = () => 'ui://联盟/组件_联盟_联盟敌将';
  override GetIsGameLayer = () => true;
}

type Boss = RefRow<'guildBossRef'>;

const shownRanks = 3;
/** Puts the figure behind everything else in its parent. */
const behind = -10_000_000;

class LayerGuildBossMain extends GameLayer<GuildBossMain> {
  override readonly closesForOthers = true;
  override readonly tables = ['guildBossRef', 'guildConfigRef', 'gamePriceRef', 'ornamentRef'] as const;

  private readonly attempts = new BossAttempts();
  private buff!: BossBuff;
  private health!: BossHealth;
  /**
   * Last answer about the current boss. Until it has come, every chapter counts as locked and no
   * boss can be selected.
   */
  private curBossInfo: CmdGuildCurrBossInfoRspMsg | undefined;
  /**
   * Row of the chapter on display, which may differ from the boss that the guild is fighting.
   */
  private chooseBossRef: Boss | undefined;
  private soldierAni: SoldierAni | undefined;
  /** Whether a battle is being shown. Updates wait until its end, so that they don't reveal the result. */
  private isFighting = false;

  override init(): void {
    const { com } = this;
    const { CtrlMgr } = DI;
    this.buff = new BossBuff(this);
    this.health = new BossHealth(com);
    com.tm('list_level', List).init(this, this.updateRenderListLevel, this.onClickListLevel);
    com.tm('list_rank_damage', List).init(undefined, showHunter);
    com
      .tm('btn_help')
      .setClick(() => CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.lianmengdijiangshuoming));
    com.tm('btn_rank_detail').setClick(() => {
      const isUnknown = !DI.ModelMgr.ModelGuild.bossRankData;
      void CtrlMgr.getCtrlRank(ranks => ranks.showLayerRank(CmdRankType.GuildBoss, isUnknown));
    });
    com.tm('btn_reward_preview').setClick(() => this.onClickRewardPreview());
    com.tm('btn_collect').setClick(onClickCollect);
    com.tm('btn_challenge').setClick(() => this.onClickChallange());
    com.tm('btn_mop_up').setClick(() => this.onClickMopUp());
    com.tm('btn_add_time').setClick(() => this.onClickAddTime());
    for (const name of ['lb_hero_name', 'lb_left_time', 'lb_left_charge_time']) com.tm(name).text = '';
    // Draws the chapters before the first answer, when `stateOf` gives 未开启 for each of them.
    this.showChapters();
  }

  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.GUILD_CURR_BOSS_INFO, this.refreshInfo);
    this.listen(DIEvent, DIEventType.GUILD_BOSS_BUFF_INFO, buff => this.buff.refreshBuffUI(buff));
    this.listen(DIEvent, DIEventType.GUILD_BOSS_GET_RANK, this.refreshBossRank);
    this.listen(DIEvent, DIEventType.GUILD_BOSS_MOP_UP, this.updateView);
    this.listen(DIEvent, DIEventType.BATTLE_OUT, this.comeBack);
    this.listen(DI.Net, 'CmdGuildBossBattleInfoBC', this.followHunt);
    this.listen(DI.Net, 'CmdGuildBossBuffInfoBC', news => this.buff.refreshBuffUI(news?.buffInfo));
    this.whenDayBegins(this.updateView);
    this.updateView();
  }

  override release(): void {
    // `showFigure` creates the figure by hand, so it is destroyed by hand, too.
    this.soldierAni?.destroy();
  }

  private updateView(): void {
    const { ModelGuild } = DI.ModelMgr;
    void ModelGuild.CmdGuildCurrBossInfoReqMsg();
    void ModelGuild.CmdGuildBossBuffInfoReqMsg();
  }

  /**
   * Takes over an answer in two steps: boss and attempts at once, then the numbers that depend on
   * the purchase limit, which takes another request. Selecting the boss here brings a player who
   * looked at another chapter back to the current one.
   */
  private async refreshInfo(info: CmdGuildCurrBossInfoRspMsg): Promise<void> {
    const { boosInfo, playerInfo } = info;
    if (!boosInfo || !playerInfo) return;
    const { attempts, com } = this;
    this.curBossInfo = info;
    attempts.update(playerInfo);
    this.onClickBoss(boosInfo.bossRefId);
    const key = 'guildBossBuy';
    const answer = await DI.ModelMgr.ModelPlayer.CmdPlayerSystemEffectInfoReqMsgByKey(key);
    // During the wait the screen may have closed or a newer answer may have arrived, whose numbers
    // must not be overwritten with older ones.
    if (!this.isValid || this.curBossInfo !== info) return;
    if (!answer) this.error('no answer about', key);
    // Has to be set before `leftChargeTime` is read, which counts down from it: a limit of 5 with
    // 2 bought leaves 3. Without an answer the limit is 0, so nothing can be bought.
    attempts.maxPurchases = answer?.effect[0]?.number ?? 0;
    com.tm('lb_left_time').text = String(attempts.leftCount);
    com.tm('lb_left_charge_time').text = String(attempts.leftChargeTime);
    com.tm('btn_challenge').setSelectedPage('红点', attempts.canFight);
    com.tm('btn_mop_up').setSelectedPage('红点', attempts.canSweep);
  }

  /** Called after attacks of other members. A player who looks at another chapter stays there. */
  private followHunt(news?: CmdGuildBossBattleInfoBC): void {
    const { chooseBossRef, curBossInfo } = this;
    if (this.isFighting || !news?.boosInfo || !chooseBossRef || !curBossInfo?.boosInfo) return;
    // Compared before the info is replaced. If boss 3 is both current and on display and the news
    // name boss 4, the display moves on to 4, while a player who looks at 2 stays at 2.
    const isFollowing = chooseBossRef.refId === curBossInfo.boosInfo.bossRefId;
    // Changes the stored answer in place, so a `refreshInfo` that is still waiting finds the same
    // object and goes on.
    curBossInfo.boosInfo = news.boosInfo;
    this.onClickBoss(isFollowing ? news.boosInfo.bossRefId : chooseBossRef.refId);
  }

  // ---- The chapters

  private stateOf({ refId }: Boss): ChapterState {
    return chapterState(refId, this.curBossInfo?.boosInfo);
  }

  private showChapters(): void {
    this.com.tm('list_level', List).update(DI.Ref.RefMgrguildBossRef.getRefAll());
  }

  private updateRenderListLevel(index: number, cell: Component, boss: Boss): void {
    cell.tm('lb_level').text = StringUtil.format(FW.G_W('第{0}章'), index + 1);
    cell.tm('com_icon').icon = boss.headId;
    // Compares rows by identity, as `indexOf` in `onClickBoss` does, so both need the table to
    // hand out the same objects each time.
    cell.setSelectedPage('选中', boss === this.chooseBossRef);
    cell.setSelectedPage('状态', this.stateOf(boss));
  }

  private onClickListLevel(_index: number, _cell: Component, boss: Boss): void {
    if (this.stateOf(boss) === '未开启') DI.showTipFW('请通关上一章节');
    else this.onClickBoss(boss.refId);
  }

  /**
   * Selects a boss and redraws what depends on it. Also runs for the boss that is already
   * selected, to show new HP and to ask for the ranking again. Does nothing without a row or
   * before the first answer.
   */
  private onClickBoss(refId: number): void {
    const boss = DI.Ref.RefMgrguildBossRef.getRef('refId', refId);
    if (!boss || !this.curBossInfo?.boosInfo) return;
    // Compared before the assignment below. Only another boss gets a new figure; otherwise each
    // attack of a member would restart the animation.
    const isOther = boss !== this.chooseBossRef;
    this.chooseBossRef = boss;
    this.refreshChooseUI(boss, isOther);
    this.health.runTo(this.curBossInfo.boosInfo);
    const bosses = DI.Ref.RefMgrguildBossRef.getRefAll();
    this.com.tm('list_level', List).scrollToView(bosses.indexOf(boss));
  }

  private refreshChooseUI(boss: Boss, isOther: boolean): void {
    const { com } = this;
    void DI.ModelMgr.ModelGuild.CmdGuildBossGetRankReqMsg(boss.refId);
    showGoods(com.tm('list_reward_damage', List), boss.challengeReward);
    showGoods(com.tm('list_reward_kill', List), boss.killReward);
    com.tm('lb_hero_name').text = FW.G_W(boss.name);
    if (isOther) this.showFigure(boss);
    const state = this.stateOf(boss);
    com.setSelectedPage('状态', state);
    com.tm('btn_mop_up').enabled = state === '进行中';
    // The cells show both the selection and the states, so they are drawn again after either has
    // changed.
    this.showChapters();
  }

  private showFigure({ modelId }: Boss): void {
    // Removes the old figure first, so that two never stand in the same place. If none can be
    // created for the model, the place stays empty.
    this.soldierAni?.destroy();
    this.soldierAni = SoldierAni.createHero2(modelId, false);
    if (!this.soldierAni) return;
    const { container } = this.soldierAni;
    container.sortingOrder = behind;
    this.com.tm('com_hero_pos', Component).addChild(container);
    this.soldierAni.playBigIdle();
  }

  private refreshBossRank(): void {
    const ranking = DI.ModelMgr.ModelGuild.bossRankData;
    this.com.tm('list_rank_damage', List).update(ranking?.rank.slice(0, shownRanks) ?? []);
  }

  private onClickRewardPreview(): void {
    const bossId = this.chooseBossRef?.refId;
    if (bossId) DI.CtrlMgr.CtrlGuild!.GuildRewardPreview.load(bossId);
    else DI.showTipFW('请先选择boss');
  }

  // ---- Battles

  private onClickChallange(): void {
    const { attempts, chooseBossRef } = this;
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(DI.ModelMgr.ModelGuild.NowFightStageId, true)) return;
    // `areOver` is also true if no attempts are left while the purchase limit is unknown; the
    // click then ends without a message. With 0 attempts, a limit of 5 and 2 bought it is false,
    // so the purchase is offered below.
    if (!chooseBossRef || attempts.areOver()) return;
    if (!attempts.canFight) {
      this.onClickAddTime();
      return;
    }
    if (this.stateOf(chooseBossRef) === '已通关') {
      DI.showTipFW('联盟敌将已死亡');
      return;
    }
    const params = { refId: heroFormationType.worldBoss, lockType: true };
    // The boss is fixed at the click, so a change of chapter during the line-up doesn't change
    // whom the team fights.
    lineUpToFight(this, params, () => this.fight(chooseBossRef));
  }

  private async fight({ stageRefId, refId }: Boss): Promise<void> {
    const { ModelGuild } = DI.ModelMgr;
    // Set before the request, so that news arriving during the wait are ignored, too.
    this.isFighting = true;
    const hasBegun = await ModelGuild.CmdStartBattleReqMsg(enumBattleType.guildBoss, stageRefId, refId);
    // Another member may have beaten the boss before.
    if (!hasBegun && this.isValid) this.comeBack();
  }

  /**
   * Runs after a battle and after a failed start. The fresh requests make up for the news that
   * `followHunt` has ignored.
   */
  private comeBack(): void {
    this.isFighting = false;
    this.updateView();
  }

  private onClickMopUp(): void {
    if (this.chooseBossRef) this.attempts.sweep(this.chooseBossRef.refId);
  }

  private onClickAddTime(): void {
    if (!this.chooseBossRef) return;
    // The purchase may finish after the screen has closed.
    this.attempts.buy(this.chooseBossRef.refId, () => {
      if (this.isValid) this.updateView();
    });
  }
}

function showHunter(index: number, line: Component, { info, playerScore }: CmdRankDataInfo): void {
  line.setSelectedIndex('排名', index);
  line.tm('lb_name').text = info?.name ?? '';
  line.tm('lb_damage').text = `【${BigNum.shortNumNew(playerScore)}】`;
}

function onClickCollect(): void {
  // The setting is divided by 60 to get hours, so 480 reads as 8.
  const hours = guildSetting('bossBuildUpCD') / 60;
  const question = '发出集结后将会提醒所有成员，且有{0}个小时内不可再发出集结（全军团），是否确定发出集结？';
  askToConfirm(StringUtil.format(FW.G_W(question), hours), async () => {
    const call = FW.G_W(guildSetting('bossBuildUpDesc'));
    const nickname = DI.CacheMgr.getCmdPlayer()?.nickname ?? '';
    const isSent = await DI.ModelMgr.ModelGuild.CmdGuildBossMassReqMsg(StringUtil.format(call, nickname));
    if (isSent) DI.showTipFW('集结号已传遍全盟');
  });
}
