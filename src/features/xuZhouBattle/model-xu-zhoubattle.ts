/*
 * Holds the client's copy of the run and sends the requests that change it. Answers with a whole
 * run go through `keep`, answers about one stage through `refreshEvent`; both store the data
 * before they dispatch an event, so listeners can read the model at once. The heroes are stored
 * apart from `rsp`, because medicine brings new values for them without a new run. Getters give
 * empty results while nothing is loaded, and `exit` returns the model to that state.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import {
  CmdFormationFunctionParamKeyType,
  CmdFormationFunctionParamValueType,
  FormationType,
} from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { TaskShowType } from '#app/enum/task';
import type {
  CmdEventInfo,
  CmdGoodsList,
  CmdStageEventInfo,
  CmdXuzhouBattleInfoRspMsg,
  CmdXuzhouBattleItemUse,
  CmdXuzhouBattleMonster,
  CmdXuzhouBattleStage,
} from '#app/generated/messages';
import {
  RequestXuzhouBattleAutoAnswer,
  RequestXuzhouBattleAutoChallenge,
  RequestXuzhouBattleEvent,
  RequestXuzhouBattleInfo,
  RequestXuzhouBattlePickUpThings,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Goods } from '#app/ref/row-shapes';
import { FW } from '#framework/fw';
import * as rules from './run-rules';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The run's data has been reloaded. */
    [DIEventType.XUZHOU_INFO]: [];
    /** The events of a stage have changed. */
    [DIEventType.XUZHOU_EVENT_CB]: [];
  }
}

/** An event for a panel. Medicine, poison and merchants also come without an event on the map. */
export interface MapEvent {
  stageRefId: number;
  eventInfo?: CmdEventInfo;
}

/** The player's run: floor, events and the heroes' remaining life. */
export class ModelXuZhoubattle extends ModelBehavior {
  declare static readonly instance: ModelXuZhoubattle;

  /**
   * These fields repeat constants of the rules, so that screens can read them from the model.
   */
  readonly teamRefId = FormationType.xuZhou;
  readonly TYPE = TaskShowType.XUZHOU_LEVEL;
  readonly enemyNumber = rules.enemyNumber;
  readonly firstStageId = rules.firstStageId;
  readonly battleMonsterNumber = rules.battleMonsterNumber;
  readonly skipFightRefId = rules.skipFightRefId;
  readonly requireMaxStage = rules.requireMaxStage;
  readonly requireVIPLevel = rules.requireVIPLevel;
  readonly requireMaxPower = rules.requireMaxPower;
  readonly resetTimeDay = rules.resetTimeDay;
  readonly drugRefId = rules.drugRefId;
  readonly poisonRefId = rules.poisonRefId;
  readonly shopRefId = rules.shopRefId;

  /** `undefined` until loaded. */
  rsp: CmdXuzhouBattleInfoRspMsg | undefined;

  /**
   * Set from `rsp.selfMonsters` on each load, but replaced alone after medicine. From then until
   * the next load it is newer than the list in `rsp`, so read it through `getSlefMonster`.
   */
  private heroes: readonly CmdXuzhouBattleMonster[] = [];

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.DIEvent, DIEventType.REPORT_END_RETURN, this.onBattleEnd);
    // Listens first, so that screens get updated data.
    this.listen(DI.Net, 'CmdXuzhouBattleJinChuangYaoRspMsg', answer => {
      // The heroes and the use of the item are stored separately, since an answer can come without
      // `info`.
      if (answer) this.updateSelfMonster(answer.selfMonsters);
      if (answer?.info) this.setItemUseInfo(answer.info);
    });
  }

  private onBattleEnd({ stageRefId }: { stageRefId: number }): void {
    // The ends of other fights arrive here too. A stage without a row gives no `fightType` and is
    // ignored like those.
    const { fightType } = DI.Ref.getStageRefByRefId(stageRefId) ?? {};
    if (fightType === enumBattleType.xuZhou) this.follow();
  }

  // ---- Run

  /** Reloads the run and its tasks after a fight. */
  follow(): void {
    // Neither request is awaited, so the tasks can arrive before the run.
    void this.CmdXuzhouBattleInfoReqMsg();
    this.askForTasks();
  }

  private askForTasks(): void {
    void DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([this.TYPE]);
  }

  /**
   * Loads the run.
   *
   * @param stageRefId - first stage of the next floor, to move there
   */
  async CmdXuzhouBattleInfoReqMsg(stageRefId?: number): Promise<CmdXuzhouBattleInfoRspMsg | undefined> {
    // Other features call this for heroes in use, even while this one is locked.
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.xuzhouzhizhan, false)) return undefined;
    // With a stage the request moves the player, so it goes through `sendOnce`; without one it
    // only reads and is sent directly.
    const request = new RequestXuzhouBattleInfo({ stageRefId });
    const answer = await (stageRefId ? sendOnce(request) : DI.Net.send(request));
    // Without an answer the previous copy stays and no event is dispatched.
    if (answer) this.keep(answer);
    return answer;
  }

  /** Fights all remaining enemies of the floor on the server. */
  async CmdXuzhouBattleAutoChallengeReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestXuzhouBattleAutoChallenge());
    if (!answer?.info) return;
    this.keep(answer.info);
    this.askForTasks();
  }

  private keep(rsp: CmdXuzhouBattleInfoRspMsg): void {
    // Both fields are set before the event, since its listeners read them from the model.
    this.rsp = rsp;
    this.heroes = rsp.selfMonsters;
    DI.DIEvent.dispatchEvent(DIEventType.XUZHOU_INFO);
  }

  async CmdXuzhouBattleAutoAnswerReqMsg(isOn: boolean): Promise<void> {
    // The flag travels as 1 or 0. The value of the answer is stored, not the requested one, so a
    // request without an answer changes nothing.
    const answer = await DI.Net.send(new RequestXuzhouBattleAutoAnswer({ isAutoAnswer: Number(isOn) }));
    if (answer && this.rsp) this.rsp.isAutoAnswer = answer.isAutoAnswer;
  }

  getStage(stageRefId: number): CmdXuzhouBattleStage | undefined {
    // The id of a stage is read from its event info, so a stage whose info is `null` isn't found.
    return this.rsp?.stages.find(({ tlCmdStageEventInfo }) => tlCmdStageEventInfo?.stageRefId === stageRefId);
  }

  /** Stages of the floor that aren't beaten yet. */
  getRemindEnemies(): readonly CmdXuzhouBattleStage[] {
    // A missing time and a time of 0 both mean that the stage isn't beaten.
    return this.rsp?.stages.filter(({ passTime }) => !passTime) ?? [];
  }

  /** Number of stages beaten in this run. */
  countPassed(): number {
    if (!this.rsp) return 0;
    const { nowStage, stages } = this.rsp;
    // Ids of stages are consecutive and earlier floors count as beaten in full. On the third floor
    // `nowStage` is 36,000,011; with two of five enemies left the result is 10 + 5 - 2 = 13.
    return nowStage - this.firstStageId + stages.length - this.getRemindEnemies().length;
  }

  getSlefMonster(): readonly CmdXuzhouBattleMonster[] {
    return this.heroes;
  }

  updateSelfMonster(heroes: readonly CmdXuzhouBattleMonster[]): void {
    // Dispatches no event, so screens that wait for `XUZHOU_INFO` don't learn of it from here.
    this.heroes = heroes;
  }

  /** Whether the player skips fights. */
  getToggleState(): boolean {
    const { XUZHOU_CHOOSE_LEVEL_TOGGLE } = CmdFormationFunctionParamKeyType;
    const team = DI.ModelMgr.ModelHero.getBattleInfo(this.teamRefId);
    // A missing team or a missing key counts as switched off.
    const toggle = team?.param.find(({ key }) => key === XUZHOU_CHOOSE_LEVEL_TOGGLE);
    return toggle?.value === CmdFormationFunctionParamValueType.CHECK;
  }

  setItemUseInfo(use: CmdXuzhouBattleItemUse): void {
    if (!this.rsp) return;
    // Keeps one entry for each item: the old one is dropped and the new one goes to the end.
    this.rsp.info = [...this.rsp.info.filter(({ refId }) => refId !== use.refId), use];
  }

  // ---- Events

  /** Handles an event without a panel. Returns the reward, or `undefined` without an answer. */
  async CmdXuzhouBattleEventReqMsg(
    stageRefId: number,
    event: number,
  ): Promise<CmdGoodsList | null | undefined> {
    const answer = await sendOnce(new RequestXuzhouBattleEvent({ stageRefId, event }));
    // The events are refreshed before the caller gets the reward.
    if (answer) this.refreshEvent(stageRefId, answer.cmdStageEventInfo);
    // `null` means an answer without a reward, which callers can tell from `undefined`.
    return answer?.reward;
  }

  /** Returns whether it succeeded. */
  async CmdXuzhouBattlePickUpThingsReqMsg(
    stageRefId: number,
    event: number,
    refId: number,
  ): Promise<boolean> {
    const answer = await sendOnce(new RequestXuzhouBattlePickUpThings({ stageRefId, event, refId }));
    if (!answer) return false;
    const goods = answer.reward?.tlCmdGoods ?? [];
    // An answer without goods shows no tip but still counts as a success.
    if (goods.length) DI.showTip(this.getRewardTip(goods));
    this.refreshEvent(stageRefId, answer.cmdStageEventInfo);
    return true;
  }

  refreshEvent(stageRefId: number, finds: CmdStageEventInfo | null): void {
    const stage = this.getStage(stageRefId);
    // Replaces all events of the stage, not just the one that was handled. The event below is
    // dispatched even if the stage isn't in the loaded run.
    if (stage) stage.tlCmdStageEventInfo = finds;
    DI.DIEvent.dispatchEvent(DIEventType.XUZHOU_EVENT_CB);
  }

  getRewardTip(goods: readonly Goods[]): string {
    const nameOf = (refId: number) => FW.G_W(DI.Ref.getItemNameById(refId));
    // Two goods give a text such as "获得A×2、B×1".
    return FW.G_W('获得') + goods.map(({ refId, number }) => `${nameOf(refId)}×${number}`).join('、');
  }

  getClickEventInfoByType(stageRefId: number, event: number): MapEvent | undefined {
    const stage = this.getStage(stageRefId);
    if (!stage) return undefined;
    const finds = stage.tlCmdStageEventInfo?.tlCmdEventInfo ?? [];
    // An event that is no longer shown counts as absent. `eventInfo` is then `undefined`, while
    // the object itself is still returned.
    return { stageRefId, eventInfo: finds.find(find => find.show && find.event === event) };
  }

  override async exit(): Promise<void> {
    await super.exit();
    // Without a run, `countPassed` gives 0 and the lists are empty until the next load.
    this.rsp = undefined;
    this.heroes = [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelXuZhoubattle: ModelXuZhoubattle;
  }
}
