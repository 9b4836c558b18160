/*
 * Shows a chapter's map, the conditions and rewards of the selected stage, and the keys to fight,
 * sweep or buy attempts. init draws at once from the open parameters; callSendInfo then loads the
 * beaten stages and draws again. Camps owns the selection and calls back to showStage and fight.
 * The model owns the attempts, sends the requests and reports changes through events, on which the
 * layer redraws. During a battle the map is hidden rather than closed, and each setVisible call
 * here uses the same reason, 'battle'.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { NormalInfoType } from '#app/enum/help-text';
import { showAttempts } from '#app/game/three-war/show-attempts';
import type { CmdChapterReward, CmdYiLingStageInfo } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showGoods } from '#app/widgets/goods/show-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { LayerOrder } from '#framework/ui/layer-order';
import { BigNum } from '#libutil/big-num';
import { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import type { Attempts } from '../model-yi-ling-war';
import { allStars, attemptsLeft } from '../stars-and-attempts';
import { Camps } from './camps';
import { openChest, showChests } from './chests';

interface YiLingStageOpenParam extends Attempts {
  readonly chapter: number;
  /** Opened chests of the chapter. */
  readonly tlChapterReward: readonly CmdChapterReward[];
}

/** Map of a chapter with its ten stages. */
export class YiLingWarMain extends GameLayerProxy<YiLingStageOpenParam> {
  override getUIClass = () => LayerYiLingWarMain;
  override getUrl = () => 'ui://夷陵之战/夷陵之战_关卡';
  override getSortOrder = () => LayerOrder.ThreeLevel;
  override GetIsGameLayer = () => true;
  override getHasBackground = () => true;
}

/** Number of backgrounds, which alternate between chapters. */
const backgroundCount = 4;
/** Page of the title in the team editor. */
const lineUpTitle = 1;

class LayerYiLingWarMain extends GameLayer<YiLingWarMain> {
  override readonly closesForOthers = true;

  private camps!: Camps;
  /**
   * Empty until callSendInfo answers, so the map first appears with no stars and the first stage
   * selected.
   */
  private stages: readonly CmdYiLingStageInfo[] = [];
  private opened: readonly CmdChapterReward[] = [];

  override init({ chapter, tlChapterReward, ...attempts }: YiLingStageOpenParam): void {
    const { com } = this;
    this.opened = tlChapterReward;
    // Must exist before showAll, which has it select a stage and so calls showStage.
    this.camps = new Camps(com, chapter, {
      choose: stage => this.showStage(stage),
      fight: () => this.fight(),
    });
    // Chapters 1 to 4 use pages 0 to 3, and chapter 5 starts again at 0.
    com.setSelectedIndex('章节', (chapter - 1) % backgroundCount);
    com.tm('lb_chapter').text = FW.G_W(DI.ModelMgr.ModelYiLingWar.getChapterRef(chapter)?.desc ?? '');
    com.tm('btnFight').setClick(this.fight, this);
    com.tm('btn_add').setClick(this.buyAttempt, this);
    com.tm('btn_help').setClick(() => DI.CtrlMgr.CtrlNormal.showInfoDialog(NormalInfoType.yilingzhizhan));
    for (const place of [1, 2, 3]) {
      const star = 10 * place;
      // Reads stages and opened at the tap, so the panel gets what was loaded last.
      com.tm(`com_reward.box${place}`).setClick(() => openChest(chapter, star, this.stages, this.opened));
    }
    this.showAttempts(attempts);
    this.showAll();
  }

  override enter(): void {
    const { DIEvent } = DI;
    // Sent by nextBattleReport once no battle is left to watch. The reload brings in the new stars
    // and selects the next stage.
    this.listen(DIEvent, DIEventType.YILING_BATTLE_FINISH, () => {
      this.proxy.setVisible(true, 'battle');
      void this.callSendInfo();
    });
    // Sent after sweeps as well as purchases. The model has stored the new numbers by then, so
    // they are read from it and not from the payload, which can be partial.
    this.listen(DIEvent, DIEventType.YILING_BUY_BATTLE, () => this.showAttempts());
    this.listen(DIEvent, DIEventType.YILING_CHAPTERREWARD, opened => {
      this.opened = opened;
      this.showChests();
    });
    this.whenDayBegins(this.callSendInfo);
    this.onClose(() => this.proxy.setVisible(true, 'battle'));
    void this.callSendInfo();
  }

  /** Loads the chapter. */
  private async callSendInfo(): Promise<void> {
    const { chapter } = this.proxy.initParams;
    const answer = await DI.ModelMgr.ModelYiLingWar.SendYiLingAllStageReqMsg(chapter);
    // Without an answer the old view stays. The layer may also have closed during the wait, and
    // then nothing may be drawn.
    if (!answer || !this.isValid) return;
    this.stages = answer.stage;
    this.opened = answer.reward;
    this.showAttempts();
    this.showAll();
  }

  private showAttempts(known: Attempts | null = DI.ModelMgr.ModelYiLingWar.allChapterInfo): void {
    showAttempts(this.com, attemptsLeft(known), { buyable: 'lb_sub', key: 'btn_add' });
  }

  private showAll(): void {
    this.camps.show(this.stages);
    this.showChests();
  }

  private showChests(): void {
    const { chapter } = this.proxy.initParams;
    showChests(this.com.tm('com_reward', Component), chapter, this.stages, this.opened);
  }

  // ---- Selected stage

  /** Conditions that have already earned a star. */
  private metIn({ refId }: RefRow<'yiLingRef'>): readonly number[] {
    return this.stages.find(({ stageRefId }) => stageRefId === refId)?.conditions ?? [];
  }

  private showStage(stage: RefRow<'yiLingRef'>): void {
    const { com } = this;
    const met = this.metIn(stage);
    for (const [at, condition] of stage.starCondition.entries()) {
      const line = com.tm(`condition.con${at + 1}`);
      line.tm('lb_con').text = FW.G_W(DI.ModelMgr.ModelYiLingWar.getConditionDesc(condition));
      line.setSelectedPage('激活', met.includes(condition.type));
    }
    const isFirst = !met.length;
    com.setSelectedPage('奖励', isFirst ? '首通' : '已通');
    showGoods(com.tm('list', List), isFirst ? stage.firstReward : stage.afterReward);
    com.tm('lb_node').text = FW.G_W(stage.desc);
    com.tm('lb_power').text = BigNum.shortNumNew(stage.power);
    com.tm('btnFight').text = FW.G_W(met.length < allStars ? '挑战' : '扫荡');
  }

  private buyAttempt(): void {
    const { ModelYiLingWar } = DI.ModelMgr;
    // Before the home page is loaded this is undefined, not 0, and addBattleBuyCount then returns
    // without asking.
    if (ModelYiLingWar.allChapterInfo?.buyNumber === 0) DI.showTipFW('今日购买次数已用完！');
    else void ModelYiLingWar.addBattleBuyCount();
  }

  /** Opens the team editor for the selected stage. Stages with all stars are swept instead. */
  private fight(): void {
    const { ModelYiLingWar } = DI.ModelMgr;
    const { allChapterInfo } = ModelYiLingWar;
    const { chosen } = this.camps;
    if (!allChapterInfo || !chosen) return;
    // The checks run in this order: reach, attempts, then stars. A sweep also needs an attempt, so
    // with none left even a stage with 3 stars leads to the purchase.
    if (this.camps.isBeyondReach(chosen)) {
      DI.showTipFW('通关前面的关卡后开启');
    } else if (allChapterInfo.battleNumber <= 0) {
      if (allChapterInfo.buyNumber <= 0) DI.showTipFW('今日次数已用完！');
      else void ModelYiLingWar.addBattleBuyCount();
    } else if (this.metIn(chosen).length >= allStars) {
      void ModelYiLingWar.sendYiLingSweepReqMsg(chosen.refId);
    } else {
      const editor = { refId: FormationType.yilingzhizhan, lockType: true, banner: lineUpTitle };
      // The stage is fixed here, so the battle is for the one selected when the editor was opened.
      lineUpToFight(this, editor, () => void this.startBattle(chosen));
    }
  }

  /** Hides the map during the battle, and shows it again if none starts. */
  private async startBattle({ refId }: RefRow<'yiLingRef'>): Promise<void> {
    // Hidden before the request is sent. A refusal or an answer without reports gives false and
    // brings the map back; otherwise YILING_BATTLE_FINISH does so later.
    this.proxy.setVisible(false, 'battle');
    const begins = await DI.ModelMgr.ModelYiLingWar.sendYiLingStartBattleReqMsg(refId);
    if (!begins) this.proxy.setVisible(true, 'battle');
  }
}
