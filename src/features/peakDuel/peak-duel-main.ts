/*
 * Shows one of the two race pages and starts duels from it. `load` asks the server for tasks, top
 * players and both races, and the answers land in the models; `refresh` then draws the whole page
 * from there. Purchases, likes, duels, a new day and the opening or closing of the peak race lead
 * back to `load`, while a page turn or a reroll only redraws. An action blocked for lack of
 * attempts is passed to the purchase panel as a callback and starts again from its first check.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { enumBattleType } from '#app/enum/battle-type';
import { TaskType } from '#app/enum/campaign';
import { CmdPeakDuelRaceType } from '#app/generated/enums';
import type { CmdPeakDuelPlayer } from '#app/generated/messages';
import { Figures } from '#app/unit-ani/figures';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { isTooLate, tooLateText } from './closing-time';
import { GradeReward } from './grade-reward';
import { showNormalRace, timeToSettlement } from './normal-race';
import { PeakDuelAddChallengeCount } from './peak-duel-add-challenge-count';
import { PeakDuelPeakReward } from './peak-duel-peak-reward';
import { showPeakRace, showTargets, timeToPeak } from './peak-race';
import { attemptsOf, isPeakOpen, raceOf } from './races';
import { showSideButtons } from './side-keys';

/** 0 is the normal race for grades, 1 the peak race for ranks. */
export type RacePage = 0 | 1;

/** Main screen of the peak duel, with a page for each race. */
export class PeakDuelMain extends GameLayerProxy<RacePage> {
  override getUIClass = () => LayerPeakDuelMain;
  override getUrl = () => 'ui://巅峰对决/组件_巅峰对决_主界面';
}

const { NORMAL, PEAK } = CmdPeakDuelRaceType;
const tabs = ['标签_常规赛', '标签_巅峰赛'];
/** Index of the duel in the contest hub. */
const placeInHub = 5;
const preparingText = '新赛季准备中';
/** Seconds before the player can reroll the opponents again. */
const rerollCooldown = 3;

class LayerPeakDuelMain extends GameLayer<PeakDuelMain> {
  override readonly tables = [
    'peakDuelConfigRef',
    'peakDuelLevelRef',
    'taskRef_43',
    'peakDuelRankRewardRef',
    'ornamentRef',
  ] as const;
  override readonly closesForOthers = true;

  private page: RacePage = 0;
  /** Time of the last reroll, in seconds. */
  private refreshTime = 0;
  /**
   * Set by the first complete `refresh`. Until then the screen is invisible and the timer leaves
   * the texts alone.
   */
  private isLoaded = false;
  /** Whether the peak race was open at the last refresh. */
  private wasPeakOpen = false;
  private readonly figures = new Figures();
  private reward!: GradeReward;

  override init(page: RacePage = 0): void {
    const { com } = this;
    this.page = page;
    // The answer to a claim may arrive after the screen has closed, hence the check.
    this.reward = new GradeReward(com, () => this.isValid && this.refresh());
    for (const [at, tab] of tabs.entries()) {
      com.tm2(tab).setSelectedIndex('类型', at);
      com.tm(`${tab}.按钮_切换`).setClick(() => this.turnTo(at as RacePage));
    }
    com.tm('按钮_开始').setClick(this.start, this);
    com.tm('btn_add').setClick(() => this.buyAttempts());
    com.tm('按钮_奖励预览').setClick(() => this.proxy.addPanel(PeakDuelPeakReward));
    com.tm('btn_back').setClick(this.goBack, this);
    com.visible = false;
  }

  override enter(): void {
    const { ModelPeakDuel } = DI.ModelMgr;
    // These answers change attempts, likes or opponents. Listening for them here also covers
    // requests sent from other panels.
    this.listen(DI.Net, 'CmdPeakDuelBuyTimesRspMsg', this.load);
    this.listen(DI.Net, 'CmdPeakDuelLikePlayerRspMsg', this.load);
    this.listen(ModelPeakDuel.acrossNet, 'CmdPeakDuelChallengeCSRspMsg', this.load);
    this.listen(DI.Net, 'reconnectOK', this.unload);
    this.whenDayBegins(this.load);
    this.toolSet.addTimer(1000, this.tick, this);
    void this.load();
  }

  override onReload(page: RacePage = 0): void {
    this.turnTo(page);
  }

  override exit(): void {
    DI.ModelMgr.ModelPeakDuel.callClose();
  }

  override release(): void {
    this.figures.clear();
  }

  private goBack(): void {
    void DI.CtrlMgr.getCtrlWar(({ warMain }) => warMain.load(placeInHub));
    this.unload();
  }

  private async load(): Promise<void> {
    const { ModelPeakDuel, ModelStage } = DI.ModelMgr;
    // Once the known season has ended, `funcOpen` may still describe the old one, so the contest
    // times are asked for again before it is read. On a first load without a stored season this is
    // skipped.
    if (this.isSeasonOver) {
      await ModelPeakDuel.cmdServerGroupFunctionReqMsg();
      if (!this.isValid) return;
      if (!ModelPeakDuel.funcOpen) {
        DI.showTipFW(preparingText);
        this.unload();
        return;
      }
    }
    // The requests run one after another and the first failure skips the rest. A screen that is
    // already visible then keeps its old display.
    const isKnown =
      !!(await ModelStage.requestCmdTaskList([TaskType.PeakDuel])) &&
      !!(await ModelPeakDuel.requestPeakDuelLegendList()) &&
      !!(await ModelPeakDuel.requestPeakDuelNormalInfo()) &&
      !!(await ModelPeakDuel.requestPeakDuelPeakInfo());
    if (!this.isValid) return;
    if (isKnown) this.refresh();
    // The screen is still invisible, but would block all taps.
    else if (!this.isLoaded) this.goBack();
  }

  /** Whether the season of the last answer has ended. The next one may have begun already. */
  private get isSeasonOver(): boolean {
    const { endTime = Number.POSITIVE_INFINITY } = DI.ModelMgr.ModelPeakDuel.peakDuelNormalInfo ?? {};
    return TimeUtil.now() / 1000 > endTime;
  }

  private turnTo(page: RacePage): void {
    if (page === this.page) return;
    // Only the peak page looks for a running battle here. On opening, `CtrlPeakDuel.showRace` has
    // done so for either page.
    if (page) DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombatPeakDuel(enumBattleType.peakDuelPeak);
    this.page = page;
    this.refresh();
  }

  // ---- Display

  private refresh(): void {
    const { com, page } = this;
    const { peakDuelNormalInfo, peakDuelPeakInfo } = DI.ModelMgr.ModelPeakDuel;
    // A page turned before the answers arrive is only remembered, and drawn by the `refresh` that
    // follows them.
    if (!peakDuelNormalInfo || !peakDuelPeakInfo) return;
    this.isLoaded = com.visible = true;
    this.wasPeakOpen = isPeakOpen();
    showSideButtons(this.proxy, com, page);
    com.setSelectedIndex('类型', page);
    for (const [at, tab] of tabs.entries()) com.tm2(tab).setSelectedPage('选中', at === page);
    if (page) {
      showPeakRace(com, peakDuelPeakInfo);
      showTargets(com, this.figures, target => this.challenge(target));
    } else {
      showNormalRace(com, peakDuelNormalInfo);
      this.reward.show();
    }
    this.showTime();
    this.showAttempts();
    this.showBadges();
  }

  private tick(): void {
    // Comes before the check of `isLoaded`, so closing time also ends a screen that is still
    // loading.
    if (isTooLate()) {
      DI.showTipFW(tooLateText);
      this.unload();
    } else if (this.isLoaded) {
      this.showTime();
      // Compares with the state at the last `refresh`, so the data is loaded anew when the peak
      // race opens or closes, not every second.
      if (isPeakOpen() !== this.wasPeakOpen) void this.load();
    }
  }

  private showTime(): void {
    const { peakDuelNormalInfo, peakDuelPeakInfo } = DI.ModelMgr.ModelPeakDuel;
    // The infos exist here: `refresh` has checked both, and `tick` calls this only after a
    // complete `refresh`.
    if (this.page) this.com.tm('文本_开始倒计时').text = timeToPeak(peakDuelPeakInfo!);
    else this.com.tm('文本_倒计时').text = timeToSettlement(peakDuelNormalInfo!);
  }

  private get attempts() {
    return attemptsOf(raceOf(this.page));
  }

  private showAttempts(): void {
    const { com } = this;
    const { left, free, forSale } = this.attempts;
    com.tm('文本_剩余次数').text = `${left}/${free}`;
    com.tm('文本_剩余购买次数').text = String(forSale);
    // Only the normal race marks this button, since on the peak page it rerolls the opponents
    // instead of starting a duel.
    com.tm('按钮_开始').setSelectedPage('红点', !this.page && left > 0);
  }

  private showBadges(): void {
    const { canLike, peakDuelPeakInfo } = DI.ModelMgr.ModelPeakDuel;
    const canFight = isPeakOpen() && !!peakDuelPeakInfo?.target.length && attemptsOf(PEAK).left > 0;
    const [normal, peak] = tabs.map(tab => this.com.tm2(tab));
    // Both tabs are marked whichever page is open, so the races are named here instead of using
    // `attempts`, which follows the page.
    normal.setSelectedPage('红点', attemptsOf(NORMAL).left > 0 || this.reward.isClaimable);
    // A top player left to like marks the tab even while the peak race is closed.
    peak.setSelectedPage('红点', canFight || canLike);
  }

  // ---- Actions

  private start(): void {
    if (this.page) void this.refreshTargets();
    else this.match();
  }

  private match(): void {
    const { peakDuelNormalInfo } = DI.ModelMgr.ModelPeakDuel;
    if (isTooLate()) {
      DI.showTipFW(tooLateText);
    } else if (peakDuelNormalInfo && this.checkAttempts(() => this.match())) {
      if (this.isSeasonOver) DI.showTipFW(preparingText);
      else if (this.isValid) DI.CtrlMgr.CtrlPeakDuel!.openLayerPeakDuelMatching();
    }
  }

  private async refreshTargets(): Promise<void> {
    if (!isPeakOpen()) {
      DI.showTipFW('巅峰赛未开始');
      return;
    }
    const now = TimeUtil.now() / 1000;
    const passed = now - this.refreshTime;
    // With 1.4 seconds passed, the tip names 3 - 1 = 2 seconds. `refreshTime` starts at 0, so the
    // first reroll isn't held back.
    if (passed < rerollCooldown) {
      const left = rerollCooldown - Math.floor(passed);
      DI.showTip(`${FW.G_W('冷却中，')}${left}${FW.G_W('秒后重试')}`);
      return;
    }
    // Set before the request, so a second tap during it is held back too. A refused reroll also
    // starts the cooldown.
    this.refreshTime = now;
    if ((await DI.ModelMgr.ModelPeakDuel.requestPeakDuelRefreshTarget()) && this.isValid) this.refresh();
  }

  private challenge(target: CmdPeakDuelPlayer | undefined): void {
    if (!isPeakOpen()) {
      DI.showTipFW('巅峰赛未开始');
      return;
    }
    const id = target?.basicInfo?.info.id;
    if (!id || !this.checkAttempts(() => this.challenge(target))) return;
    // The duel is requested from the role info, not by the tap on the opponent. The model opens
    // the peak battle itself, so the answer isn't needed here.
    const clickCb = () => void DI.ModelMgr.ModelPeakDuel.requestPeakDuelChallenge(PEAK, id);
    void DI.CtrlMgr.getCtrlRank(ranks =>
      ranks.showLayerRoleInfo(id, enumBattleType.peakDuelPeak, { clickCb }),
    );
  }

  /** Returns whether the player has an attempt left. If not, offers to buy one and then calls `retry`. */
  private checkAttempts(retry: () => void): boolean {
    const { left, forSale } = this.attempts;
    if (left > 0) return true;
    // With no attempt left but 2 for sale, the offer opens; with none for sale, only a tip
    // appears. The result is false either way, as `retry` repeats the action later.
    if (forSale > 0) this.buyAttempts(retry);
    else DI.showTipFW('挑战次数不足');
    return false;
  }

  private buyAttempts(confirmCb?: () => void): void {
    const { page, proxy } = this;
    // Keeps the player from paying for a peak attempt while that race is closed or has no
    // opponents.
    if (page && !isPeakOpen()) DI.showTipFW('巅峰赛未开始');
    else if (page && !DI.ModelMgr.ModelPeakDuel.peakDuelPeakInfo?.target.length) DI.showTipFW('无法购买');
    else proxy.addPanel(PeakDuelAddChallengeCount, { selectIndex: page, confirmCb });
  }
}
