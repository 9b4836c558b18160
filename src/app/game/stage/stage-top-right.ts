/*
 * Connects the buttons of the campaign's upper bar with their screens, and keeps their visibility,
 * grey state, progress and badges current. `init` sets the taps once; `enter` subscribes, draws
 * from the models and then asks the server. Events, badge watchers and a timer all end in the
 * small update methods, which can be repeated at will because they derive everything from the
 * models. One order counts: `updateEntries` sets the grey state that `updateRed` reads, so it has
 * to run first.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskType } from '#app/enum/campaign';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { lightBadges, watchBadges } from '#app/game/red-dot/show-badge';
import { CmdRankType } from '#app/generated/enums';
import { LayerOrder } from '#framework/ui/layer-order';
import { Component } from '#platform/ui/component';
import { ProgressBar } from '#platform/ui/progress-bar';
import { showNextOnlineReward } from './next-online-reward';
import { SpecialReward } from './special-reward';
import { StageClearReward } from './stage-clear-reward';
import { StageShengXing } from './stage-sheng-xing';
import { StageWorldLevel } from './stage-world-level';

/**
 * Interfaces of the same name merge, so this extends the event map instead of replacing it. The
 * empty tuples say that the events carry no arguments.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** Switches the home view to the underground palace, or to the grassland. */
    [DIEventType.MAP_CHANGE_TO_MOJIN]: [];
    [DIEventType.MAP_CHANGE_TO_GRASS]: [];
  }
}

/** Bar above the marching team, with buttons for everything around the campaign. */
export class StageTopRight extends GameLayerProxy {
  override getUIClass = () => LayerStageTopRight;
  override getUrl = () => 'ui://征战/组件_征战_上右UI';
  override getSortOrder = () => LayerOrder.Main;
  override getIsRedsident = () => true;
}

const { DG, Expidtion_Epic, LordMain, XUNBAORENWU, xingchentiaozhan, caoyuantiaozhan } = eCARD_FUNCTION_TYPE;

/** Buttons that are grey until their function is unlocked. */
const lockedEntries = { btn_meeting: XUNBAORENWU, btn_mojin: DG, btn_lord: LordMain };

/** Buttons that are hidden until their function is unlocked. */
const lateEntries = {
  btn_yuanzheng: Expidtion_Epic,
  btn_starsBattle: xingchentiaozhan,
  btn_caoyuantiaozhan: caoyuantiaozhan,
};

/**
 * Buttons whose badge depends on one red dot. `btn_mojin` and `btn_caoyuantiaozhan` aren't here,
 * because `updateLandBadges` works out theirs from several sources and the lock.
 */
const badges = {
  btn_clearReward: RedDotType.RDTaskMain,
  btn_shengXing: RedDotType.RDTaskStar,
  btn_chapter: RedDotType.RDTaskChapter,
  btn_meeting: RedDotType.RDVoyage,
  btn_online_reward: RedDotType.RDStageOnline,
  btn_starsBattle: RedDotType.RDStarsApply,
  btn_lord: RedDotType.RDLordAll,
};

class LayerStageTopRight extends GameLayer<StageTopRight> {
  override readonly tables = ['onlineRewardRef', 'taskRef_18'] as const;

  private special!: SpecialReward;

  override init(): void {
    const { com } = this;
    const { CtrlMgr, ModelMgr } = DI;
    com.setSelectedIndex('马甲包', ModelMgr.ModelPublicData.vestPage || 1);
    this.special = new SpecialReward(com.tm('com_special_reward', Component));
    com
      .tm('btn_rank')
      .setClick(() => CtrlMgr.getCtrlRank(rank => rank.showLayerRank(CmdRankType.MainChapterRank)));
    com
      .tm('btn_chapter')
      .setClick(() => this.openTasks(TaskType.Chapter, () => CtrlMgr.CtrlStage.showChapter()));
    com.tm('btn_worldLevel').setClick(() => this.proxy.addPanel(StageWorldLevel));
    com
      .tm('btn_shengXing')
      .setClick(() => this.openTasks(TaskType.HEROSTAR, () => this.proxy.addPanel(StageShengXing)));
    com.tm('btn_meeting').setClick(() => CtrlMgr.CtrlStage.showStageMeeting());
    com.tm('btn_mojin').setClick(() => ModelMgr.ModelTask.openFuncById(DG));
    com.tm('btn_online_reward').setClick(() => CtrlMgr.CtrlStage.showStageOnlineReward());
    com.tm('btn_yuanzheng').setClick(() => this.goOnExpedition());
    com
      .tm('btn_starsBattle')
      .setClick(() => CtrlMgr.getCtrlStarHoroscope(stars => stars.openLayerStarBattle()));
    com.tm('btn_caoyuantiaozhan').setClick(() => ModelMgr.ModelTask.openFuncById(caoyuantiaozhan));
    // The button can be tapped while grey, so the lock is checked first and the lord's controller
    // is fetched only for an unlocked function.
    com
      .tm('btn_lord')
      .setClick(
        () => ModelMgr.ModelTask.checkOpen(LordMain) && CtrlMgr.getCtrlLord(lord => lord.openLordMain()),
      );
    com
      .tm('btn_clearReward')
      .setClick(() => this.openTasks(TaskType.STAGE, () => this.proxy.addPanel(StageClearReward)));
  }

  override enter(): void {
    const { DIEvent } = DI;
    const { ModelStage } = DI.ModelMgr;
    const { UPDATE_ONLINE, ONLINE_REWARD, STAGE_INFO_UPDATE, MOJIN_TASKTAKE_REWARDRSP } = DIEventType;
    this.listen(DIEvent, STAGE_INFO_UPDATE, this.updateView);
    this.listen(DIEvent, MOJIN_TASKTAKE_REWARDRSP, this.updateLandBadges);
    this.listen(DIEvent, UPDATE_ONLINE, this.updateBtnOnlineReward);
    this.listen(DIEvent, ONLINE_REWARD, this.updateBtnOnlineReward);
    this.listen(DIEvent, DIEventType.REPORT_END_RETURN, this.onBattleEnd);
    // A change of the player can unlock functions or alter the information points, and
    // `updateEntries` covers both.
    this.listen(DI.CacheMgr.updated, 'CmdPlayerVO', this.updateEntries);
    this.whenDayBegins(() => ModelStage.requestCmdMainInfo());
    this.toolSet.addTimer(1000, this.updateBtnOnlineReward, this);
    watchBadges(this, Object.values(badges), this.updateRed);
    const { RDGhoul, RDGhoulTask0, RDGrasslandTask1, RDGrasslandTask2 } = RedDotType;
    // Several red dots share one button here, so they have a handler of their own instead of an
    // entry in `badges`.
    watchBadges(this, [RDGhoul, RDGhoulTask0, RDGrasslandTask1, RDGrasslandTask2], this.updateLandBadges);
    watchBadges(this, [RedDotType.RDTaskSpecialReward], () => this.special.show());
    // Draws with what the models already hold, so the bar doesn't stay blank until the requests
    // below are answered.
    this.updateView();
    void this.askServer();
  }

  /** A victory may have completed the special reward. */
  private onBattleEnd({ isVictory }: { isVictory: boolean }): void {
    if (isVictory) void DI.ModelMgr.ModelStage.requestCmdMainInfo();
  }

  /** Requests online rewards and passes. The buttons are already visible. */
  private async askServer(): Promise<void> {
    const { ModelStage, ModelTime } = DI.ModelMgr;
    void ModelTime.CmdOnlineRewardInfoReqMsg();
    const { DG_1, DG_2, Grassland_1, Grassland_2 } = TaskType;
    // An answer contains only one pass, so request the lists of palace and grassland separately.
    const lands = [
      [DG_1, DG_2],
      [Grassland_1, Grassland_2],
    ];
    // The two requests run side by side, and the badges are drawn once when both are answered,
    // since the palace badge also depends on the pass list.
    await Promise.all(lands.map(types => ModelStage.requestCmdTaskList(types)));
    if (this.isValid) this.updateLandBadges();
  }

  private updateView(): void {
    // Comes before `updateRed`, which looks at the grey state set here.
    this.updateEntries();
    this.updateRed();
    this.updateLandBadges();
    this.special.show();
    this.updateBtnOnlineReward();
    // The button was just drawn from known data; this draws it again after the server's answer.
    void this.requestBtnOnlineReward();
  }

  private updateRed(): void {
    lightBadges(this.com, badges);
    // Locked functions have no badge.
    for (const button of Object.keys(lockedEntries)) {
      // Has to follow `lightBadges`, or a badge lit there would stay on a grey button.
      if (this.com.tm2(button).grayed) this.com.tm2(button).setSelectedPage('红点', false);
    }
  }

  // ---- Visible buttons

  private updateEntries(): void {
    const { ModelPublicData, ModelStage, ModelTask } = DI.ModelMgr;
    const isUsual = !ModelPublicData.vestCode;
    for (const [button, functionId] of Object.entries(lateEntries)) {
      // With a `vestCode` these buttons stay hidden even if their function is unlocked.
      this.com.tm2(button).visible = isUsual && ModelTask.checkOpen(functionId, false);
    }
    for (const [button, functionId] of Object.entries(lockedEntries)) {
      this.com.tm2(button).grayed = !ModelTask.checkOpen(functionId, false);
    }
    this.com.tm('btn_shengXing').visible = isUsual;
    // `btn_mojin` obeys two rules: its lock makes it grey, and a `vestCode` hides it altogether.
    this.com.tm('btn_mojin').visible = isUsual;

    const points = DI.CacheMgr.getCmdPlayer()?.informationPoints ?? 0;
    const bar = this.com.tm('btn_meeting.progress', ProgressBar);
    // Set before the value, so that the points are measured against the current maximum. An
    // unknown player counts as having 0 points.
    bar.max = ModelStage.getInformationPointsMax() ?? 0;
    bar.value = points;
    this.com.tm('btn_meeting.title').text = String(points);
  }

  /** Updates the badges of palace and grassland, which are only lit if the function is unlocked. */
  private updateLandBadges(): void {
    const { ModelRedDot, ModelStage, ModelTask } = DI.ModelMgr;
    const { RDGhoul, RDGhoulTask0, RDGrasslandTask1, RDGrasslandTask2 } = RedDotType;
    // Either source is enough: an active red dot, or a pass reward to collect even when no red dot
    // is active.
    const palace =
      ModelRedDot.getIsActive([RDGhoul, RDGhoulTask0]) || ModelStage.hasPassReward(TaskType.DG_2);
    const grassland = ModelRedDot.getIsActive([RDGrasslandTask1, RDGrasslandTask2]);
    // Sets the badge in both directions, so it also goes out when the reason is gone or the
    // function is locked.
    const light = (button: string, functionId: eCARD_FUNCTION_TYPE, isLit: boolean) =>
      this.com.tm2(button).setSelectedPage('红点', isLit && ModelTask.checkOpen(functionId, false));
    light('btn_mojin', DG, palace);
    light('btn_caoyuantiaozhan', caoyuantiaozhan, grassland);
  }

  /**
   * Kept apart from the drawing, so that the timer can redraw the button each second without
   * sending a request each time.
   */
  private async requestBtnOnlineReward(): Promise<void> {
    await DI.ModelMgr.ModelStage.CmdOnlineRewardInfoReqMsg();
    if (this.isValid) this.updateBtnOnlineReward();
  }

  private updateBtnOnlineReward(): void {
    showNextOnlineReward(this.com.tm('btn_online_reward', Component));
  }

  // ---- Taps

  private async openTasks(type: TaskType, open: () => void): Promise<void> {
    // The screens read their tasks from `ModelStage` when they open, so the list has to arrive
    // first. If the request fails or the bar is closed in the meantime, nothing opens.
    if ((await DI.ModelMgr.ModelStage.requestCmdTaskList([type])) && this.isValid) open();
  }

  private async goOnExpedition(): Promise<void> {
    const { ModelExpediton, ModelTask } = DI.ModelMgr;
    if (!ModelTask.checkOpen(Expidtion_Epic)) return;
    // A running expedition battle takes precedence over the entry list. The check stands before
    // the controller is fetched, which isn't needed in that case.
    if (DI.CtrlMgr.CtrlBattle.battleMgr.checkIsCombat(ModelExpediton.getBattleStageId(), true)) return;
    const expedition = await DI.CtrlMgr.getCtrlExpedition();
    expedition?.openEnterList();
  }
}
