/*
 * Keeps the idle-income clock, the label of the challenge button and the badges current, and
 * prepares the next battle before the player taps. Events and changes of the player lead to
 * `updateView`, which redraws from the models, while a timer moves only the clock each second.
 * `next` and `missingLevel` are computed on every read, and the label, the preload and the tap all
 * decide by them, so the three agree. The proxy sends outside requests for the income preview
 * through the same handler as a tap on the chest.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { Currency } from '#app/enum/goods';
import { StrongerPage } from '#app/game/normal/stronger/stronger-page';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { lightBadges, watchBadges } from '#app/game/red-dot/show-badge';
import { FlyingGoods } from '#app/widgets/goods/flying-goods';
import { lineUpToFight } from '#app/widgets/heroes/line-up-to-fight';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import { LayerOrder } from '#framework/ui/layer-order';
import { ProgressBar } from '#platform/ui/progress-bar';
import { hoursAndMinutes, incomeTables, incomeTime, maxIncomeTime } from './income/idle-income';
import { StageIncomePreview } from './income/stage-income-preview';
import type { ChainedStage } from './progress/stage-chain';

/** Bar below the marching team, with its idle income and the button for the next battle. */
export class StageBottom extends GameLayerProxy {
  override getUIClass = () => LayerStageBottom;
  override getUrl = () => 'ui://征战/组件_征战_下UI';
  override getSortOrder = () => LayerOrder.Main;
  override getIsRedsident = () => true;

  /** Shows the idle income as soon as the campaign's screens are open. */
  async onclickIncomePreview(): Promise<void> {
    // The preview is added through this bar, so the bar must be initialised as well as the
    // campaign's own screen. A screen that doesn't exist yet yields undefined and counts as not
    // open.
    const areOpen = () => DI.CtrlMgr.CtrlStage.stage.ui?.isInit && this.ui?.isInit;
    await FW.Task.waitUntil(areOpen, undefined, 100, previewTimeout);
    // Ask again, since the end of the wait alone doesn't prove that both screens are open. After a
    // timeout no income is requested.
    if (areOpen()) await this.ui?.onBtnRewardClick();
  }
}

/** Milliseconds after which `onclickIncomePreview` gives up. */
const previewTimeout = 10_000;

/** Milliseconds before the next battle is preloaded, when the march has finished loading. */
const preloadDelay = 1500;

/** Goods that fly from dead enemies. */
const drops = [
  Currency.gold,
  Currency.diamonds,
  Currency.heroExperience,
  Currency.intelligence,
  Currency.lordExperience,
].map(refId => ({ refId }));

/**
 * Keys are names of child buttons, values the red dots they show. `enter` watches the values and
 * `updateRed` passes on the whole map, so both follow a new entry.
 */
const badges = { btn_quickFight: RedDotType.RDFast, btn_challenge: RedDotType.RDFight };

class LayerStageBottom extends GameLayer<StageBottom> {
  override readonly tables = [...incomeTables, 'constantConfigRef'] as const;

  private goods!: FlyingGoods;

  override init(): void {
    const { com } = this;
    const { vestCode, vestPage } = DI.ModelMgr.ModelPublicData;
    // `||` turns page 0 into 1 as well as a missing page.
    com.setSelectedIndex('马甲包', vestPage || 1);
    com.tm('btn_strong').visible = !vestCode;
    com
      .tm('btn_strong')
      .setClick(() => DI.CtrlMgr.CtrlNormal.normalHeroStrongerMain.load(StrongerPage.heroes));
    com.tm('btn_star').setClick(this.openStars, this);
    com.tm('btn_quickFight').setClick(() => DI.CtrlMgr.CtrlStage.showStageQuickFight());
    com.tm('btn_challenge').setClick(this.onBtnChallengeClick, this);
    com.tm('btn_reward').setClick(this.onBtnRewardClick, this);
    this.goods = new FlyingGoods(com);
  }

  override enter(): void {
    const { DIEvent } = DI;
    this.listen(DIEvent, DIEventType.STAGE_INFO_UPDATE, this.updateView);
    this.listen(DIEvent, DIEventType.BATTLE_OUT, this.prepareNext);
    this.listen(DIEvent, DIEventType.STAGE_ENEMY_DIE, this.showFlyResEff);
    this.listen(DIEvent, DIEventType.CHANGE_OUT_AUTOMAP, () => this.goods.clear());
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.updateView);
    this.toolSet.addTimer(1000, this.updateTime, this);
    this.prepareNext();
    watchBadges(this, Object.values(badges), this.updateRed);
    this.updateView();
  }

  /**
   * Gives up the battle that `preloadNextStage` had prepared, together with the goods still in
   * flight.
   */
  override release(): void {
    this.goods.clear();
    DI.CtrlMgr.CtrlBattle.next.release();
  }

  private updateView(): void {
    const { ModelPublicData, ModelTask } = DI.ModelMgr;
    this.updateBtn();
    this.updateTime();
    this.updateRed();
    this.com.tm('btn_star').visible =
      !ModelPublicData.vestCode && ModelTask.checkOpen(eCARD_FUNCTION_TYPE.minggexingchen, false);
  }

  private updateRed(): void {
    lightBadges(this.com, badges);
  }

  private updateTime(): void {
    const time = incomeTime();
    const bar = this.com.tm('progress_time', ProgressBar);
    // The maximum is read anew each second and set before the value, so that the value is measured
    // against the current limit.
    bar.max = maxIncomeTime();
    bar.value = time;
    this.com.tm('text_time').text = hoursAndMinutes(time);
  }

  // ---- Next battle

  private prepareNext(): void {
    // Runs on entry and after each `BATTLE_OUT`. The stage is looked up when the delay is over,
    // not when it starts, so progress made in between counts.
    this.toolSet.addDelay(preloadDelay, () => this.preloadNextStage(), this);
  }

  private preloadNextStage(): void {
    const { next, missingLevel } = this;
    if (next && !missingLevel) void DI.CtrlMgr.CtrlBattle.next.prepare(next.ref.stageRefId);
  }

  private get next(): ChainedStage | undefined {
    const { ModelStage } = DI.ModelMgr;
    // Without a battle stage the lookup uses 0. Callers must expect undefined when the chain has
    // no such stage.
    return ModelStage.getTmStageMain().get(ModelStage.getBattleStageId() ?? 0);
  }

  /** The level that the next stage requires, if the player hasn't reached it. */
  private get missingLevel(): number | undefined {
    // A missing stage or a stage without a level gives 0, which no level falls below, so the
    // result is undefined. If the stage requires 30, a player at 28 gets 30 and a player at 30
    // gets undefined. The result is never 0, so callers can test it for truth.
    const { playerLevel = 0 } = this.next?.ref ?? {};
    return (DI.CacheMgr.getCmdPlayer()?.level ?? 0) < playerLevel ? playerLevel : undefined;
  }

  private updateBtn(): void {
    const { next, missingLevel } = this;
    if (!next) return;
    // A missing level takes precedence over the stage number. `index` counts from 0, so index 41
    // is shown as stage 42.
    const [words, number] = missingLevel ? ['{0}级可挑战', missingLevel] : ['第{0}关', next.index + 1];
    this.com.tm('btn_challenge').text = StringUtil.format(FW.G_W(words), number);
  }

  private onBtnChallengeClick(): void {
    const { next, missingLevel } = this;
    // The order matters: a finished campaign is reported first, then a level that is too low, and
    // only then is a battle considered.
    if (DI.ModelMgr.ModelStage.getPassTime()) {
      DI.showTip('已通关所有主线关卡');
    } else if (missingLevel) {
      DI.showTip(StringUtil.format(FW.G_W('主公达到{0}级可挑战'), missingLevel));
    } else if (next && !DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(next.ref.stageRefId, true)) {
      lineUpToFight(this, { refId: FormationType.main, lockType: true }, fightNext);
    }
  }

  // ---- Idle income

  async onBtnRewardClick(): Promise<void> {
    const answer = await DI.ModelMgr.ModelStage.requestCmdMainRewardInfo();
    if (!answer || !this.isValid) return;
    // The answer counts in seconds and the panel takes milliseconds: 90 becomes 90000.
    this.proxy.addPanel(StageIncomePreview, { currentTime: answer.time * 1000, cmdGoodsList: answer.items });
  }

  /** Animates the drops of an enemy, which fly into the chest. */
  private showFlyResEff([x, y]: readonly [number, number]): void {
    const chest = this.com.tm('btn_reward');
    // The enemy's position is global, so the middle of the chest is made global too, and one
    // conversion brings both points into the coordinates of `com`, in which the goods fly. For a
    // chest of 80 by 60 the middle is (40, 30).
    const to = chest.localToGlobal(chest.width / 2, chest.height / 2);
    const [from, target] = [{ x, y }, to].map(point => this.com.globalToLocal(point.x, point.y));
    void this.goods.fly(drops, from, target);
  }

  private async openStars(): Promise<void> {
    const stars = await DI.CtrlMgr.getCtrlStarHoroscope();
    stars?.openLayerStarHoroscope();
  }
}

/**
 * Callback of `lineUpToFight`. It reads the stage again rather than keeping the one from the tap,
 * so the battle is for the stage that is current when the line-up is confirmed.
 */
function fightNext(): void {
  const { ModelStage } = DI.ModelMgr;
  const stageRefId = ModelStage.getBattleStageId();
  if (stageRefId) void ModelStage.startChallenge(stageRefId, true);
}
