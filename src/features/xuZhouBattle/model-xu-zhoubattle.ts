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
    /** The run is known anew. */
    [DIEventType.XUZHOU_INFO]: [];
    /** What lies beside one of the holders has changed. */
    [DIEventType.XUZHOU_EVENT_CB]: [];
  }
}

/** Something on the way that a panel deals with. Medicine, poison and merchants can be used without lying there. */
export interface Find {
  stageRefId: number;
  eventInfo?: CmdEventInfo;
}

/** Knows the player's run through the valley of Xuzhou: the floor, its finds, and what is left of his heroes. */
export class ModelXuZhoubattle extends ModelBehavior {
  declare static readonly instance: ModelXuZhoubattle;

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

  /** Nothing before the server was asked. */
  rsp: CmdXuzhouBattleInfoRspMsg | undefined;

  private heroes: readonly CmdXuzhouBattleMonster[] = [];

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.listen(DI.DIEvent, DIEventType.REPORT_END_RETURN, this.onBattleEnd);
    // Before any screen hears of it.
    this.listen(DI.Net, 'CmdXuzhouBattleJinChuangYaoRspMsg', answer => {
      if (answer) this.updateSelfMonster(answer.selfMonsters);
      if (answer?.info) this.setItemUseInfo(answer.info);
    });
  }

  private onBattleEnd({ stageRefId }: { stageRefId: number }): void {
    const { fightType } = DI.Ref.getStageRefByRefId(stageRefId) ?? {};
    if (fightType === enumBattleType.xuZhou) this.follow();
  }

  // ---- The run

  /** Asks how the run stands after a place may have been taken, and what that has earned. */
  follow(): void {
    void this.CmdXuzhouBattleInfoReqMsg();
    this.askForTasks();
  }

  private askForTasks(): void {
    void DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg([this.TYPE]);
  }

  /**
   * Asks how the run stands.
   *
   * @param stageRefId - the first stage of the next floor leads there
   */
  async CmdXuzhouBattleInfoReqMsg(stageRefId?: number): Promise<CmdXuzhouBattleInfoRspMsg | undefined> {
    // Whoever may not come yet has no run: other features ask before heroes are used up.
    if (!DI.ModelMgr.ModelTask.checkOpen(eCARD_FUNCTION_TYPE.xuzhouzhizhan, false)) return undefined;
    const request = new RequestXuzhouBattleInfo({ stageRefId });
    const answer = await (stageRefId ? sendOnce(request) : DI.Net.send(request));
    if (answer) this.keep(answer);
    return answer;
  }

  /** Lets the server fight for the rest of the floor. */
  async CmdXuzhouBattleAutoChallengeReqMsg(): Promise<void> {
    const answer = await sendOnce(new RequestXuzhouBattleAutoChallenge());
    if (!answer?.info) return;
    this.keep(answer.info);
    this.askForTasks();
  }

  private keep(rsp: CmdXuzhouBattleInfoRspMsg): void {
    this.rsp = rsp;
    this.heroes = rsp.selfMonsters;
    DI.DIEvent.dispatchEvent(DIEventType.XUZHOU_INFO);
  }

  async CmdXuzhouBattleAutoAnswerReqMsg(isOn: boolean): Promise<void> {
    const answer = await DI.Net.send(new RequestXuzhouBattleAutoAnswer({ isAutoAnswer: Number(isOn) }));
    if (answer && this.rsp) this.rsp.isAutoAnswer = answer.isAutoAnswer;
  }

  getStage(stageRefId: number): CmdXuzhouBattleStage | undefined {
    return this.rsp?.stages.find(({ tlCmdStageEventInfo }) => tlCmdStageEventInfo?.stageRefId === stageRefId);
  }

  /** Those on the floor who still hold their places. */
  getRemindEnemies(): readonly CmdXuzhouBattleStage[] {
    return this.rsp?.stages.filter(({ passTime }) => !passTime) ?? [];
  }

  /** How many places the player has taken in this run. */
  countPassed(): number {
    if (!this.rsp) return 0;
    const { nowStage, stages } = this.rsp;
    return nowStage - this.firstStageId + stages.length - this.getRemindEnemies().length;
  }

  // ---- Heroes

  getSlefMonster(): readonly CmdXuzhouBattleMonster[] {
    return this.heroes;
  }

  updateSelfMonster(heroes: readonly CmdXuzhouBattleMonster[]): void {
    this.heroes = heroes;
  }

  /** Whether the player skips fights. */
  getToggleState(): boolean {
    const { XUZHOU_CHOOSE_LEVEL_TOGGLE } = CmdFormationFunctionParamKeyType;
    const team = DI.ModelMgr.ModelHero.getBattleInfo(this.teamRefId);
    const toggle = team?.param.find(({ key }) => key === XUZHOU_CHOOSE_LEVEL_TOGGLE);
    return toggle?.value === CmdFormationFunctionParamValueType.CHECK;
  }

  setItemUseInfo(use: CmdXuzhouBattleItemUse): void {
    if (!this.rsp) return;
    this.rsp.info = [...this.rsp.info.filter(({ refId }) => refId !== use.refId), use];
  }

  // ---- What lies on the way

  /** Deals with something that needs no panel. Gives what it has brought, or nothing without an answer. */
  async CmdXuzhouBattleEventReqMsg(
    stageRefId: number,
    event: number,
  ): Promise<CmdGoodsList | null | undefined> {
    const answer = await sendOnce(new RequestXuzhouBattleEvent({ stageRefId, event }));
    if (answer) this.refreshEvent(stageRefId, answer.cmdStageEventInfo);
    return answer?.reward;
  }

  /** Gives whether the player got it. */
  async CmdXuzhouBattlePickUpThingsReqMsg(
    stageRefId: number,
    event: number,
    refId: number,
  ): Promise<boolean> {
    const answer = await sendOnce(new RequestXuzhouBattlePickUpThings({ stageRefId, event, refId }));
    if (!answer) return false;
    const goods = answer.reward?.tlCmdGoods ?? [];
    if (goods.length) DI.showTip(this.getRewardTip(goods));
    this.refreshEvent(stageRefId, answer.cmdStageEventInfo);
    return true;
  }

  refreshEvent(stageRefId: number, finds: CmdStageEventInfo | null): void {
    const stage = this.getStage(stageRefId);
    if (stage) stage.tlCmdStageEventInfo = finds;
    DI.DIEvent.dispatchEvent(DIEventType.XUZHOU_EVENT_CB);
  }

  getRewardTip(goods: readonly Goods[]): string {
    const nameOf = (refId: number) => FW.G_W(DI.Ref.getItemNameById(refId));
    return FW.G_W('获得') + goods.map(({ refId, number }) => `${nameOf(refId)}×${number}`).join('、');
  }

  getClickEventInfoByType(stageRefId: number, event: number): Find | undefined {
    const stage = this.getStage(stageRefId);
    if (!stage) return undefined;
    const finds = stage.tlCmdStageEventInfo?.tlCmdEventInfo ?? [];
    return { stageRefId, eventInfo: finds.find(find => find.show && find.event === event) };
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.rsp = undefined;
    this.heroes = [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelXuZhoubattle: ModelXuZhoubattle;
  }
}
