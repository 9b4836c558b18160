import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { isWinner } from '#app/game/battle/entry/outcome';
import type {
  CmdBattleReportVO,
  CmdEpicChallengeInfoRspMsg,
  CmdEpicEventItem,
  CmdEpicInfoRspMsg,
  CmdEpicPlayer,
  CmdEpicPlayerMonsterRspMsg,
  CmdEpicPosition,
} from '#app/generated/messages';
import {
  RequestEpicChallenge,
  RequestEpicChallengeInfo,
  RequestEpicEventClick,
  RequestEpicExit,
  RequestEpicGridSave,
  RequestEpicInfo,
  RequestEpicMove,
  RequestEpicPlayerMonster,
  RequestEpicSelect,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { RefRow } from '#app/ref/ref-rows';
import type { Body } from '#framework/proto/messages';
import { JourneyEvents } from './journey-events';
import { JourneyHeroes } from './journey-heroes';

type StageRow = RefRow<'epicStageRef'>;

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.EXPEDITION_INFO_RETURN]: [answer: CmdEpicInfoRspMsg];
    /** The enemies of an event were loaded. */
    [DIEventType.EXPEDITION_DJ_RETURN]: [answer: CmdEpicChallengeInfoRspMsg];
    /** The event on a map cell has changed. */
    [DIEventType.EXPEDITION_EVENT_UPDATE]: [position: CmdEpicPosition, eventId: number];
    /** More chests are open. */
    [DIEventType.EXPEDITION_UPDATE_PERCEN]: [];
    /** A battle that hides the map begins; the player returns from it. */
    [DIEventType.EXPEDITION_BATTLE_IN]: [];
    [DIEventType.EXPEDITION_BATTLE_END]: [];
    /** The player has left the journey, or is about to leave it. */
    [DIEventType.EXPEDITION_OUT]: [];
    [DIEventType.EXPEDITION_OUT_SELF]: [];
    [DIEventType.EXPEDITION_EPIC_PLAYER_MONSTER_INFO]: [answer: CmdEpicPlayerMonsterRspMsg];
    /** The player was moved to another cell at once: column and row. */
    [DIEventType.EXPEDITION_MOVE_CAMERA]: [gx: number, gy: number];
  }
}

/** Client state and requests of the expedition: the current journey, its events, and the heroes. */
export class ModelExpediton extends modelOf({ events: JourneyEvents, heroes: JourneyHeroes }) {
  declare static readonly instance: ModelExpediton;

  /** `undefined` before the first answer. */
  playInfo: CmdEpicPlayer | undefined;
  /** The stage of the last battle that was shown. */
  stageID: number | undefined;
  /** Whether the player skips battles. Reset at logout. */
  isJumpBattle = false;

  getBattleStageId(): number | undefined {
    return this.stageID;
  }

  // ---- Journeys

  async CmdEpicInfoReqMsg(): Promise<void> {
    const answer = await DI.Net.send(new RequestEpicInfo());
    if (!answer) return;
    this.takeUp(answer.info);
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_INFO_RETURN, answer);
  }

  /** Starts a journey and opens its map. Returns whether it has started. */
  async CmdEpicSelectReqMsg(stage: StageRow): Promise<boolean> {
    const answer = await DI.Net.send(new RequestEpicSelect({ refId: stage.refId }));
    if (!answer) return false;
    this.takeUp(answer.info);
    await this.CmdEpicPlayerMonsterReqMsg(true, stage);
    return true;
  }

  private takeUp(info: CmdEpicPlayer): void {
    this.playInfo = info;
    this.events.rebuildEvents(info.siteInfo);
  }

  /** Ends the current journey. The server knows which one it is, so the id isn't used. */
  async CmdEpicExitReqMsg(_stageId: number): Promise<boolean> {
    const answer = await DI.Net.send(new RequestEpicExit());
    if (!answer) return false;
    this.playInfo = answer.info;
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_OUT);
    return true;
  }

  /** Ends the current journey and starts another one. */
  async CmdEpicExitReqMsgAndGo(_stageId: number, next: StageRow): Promise<boolean> {
    const answer = await DI.Net.send(new RequestEpicExit());
    return !!answer && this.CmdEpicSelectReqMsg(next);
  }

  /**
   * Loads the states of the heroes.
   *
   * @param opens - also opens the map of `stage`
   */
  async CmdEpicPlayerMonsterReqMsg(
    opens: boolean,
    stage?: StageRow,
  ): Promise<CmdEpicPlayerMonsterRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestEpicPlayerMonster());
    if (!answer) return undefined;
    this.heroes.keepHeroStates(answer);
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_EPIC_PLAYER_MONSTER_INFO, answer);
    if (opens && stage) await DI.CtrlMgr.getCtrlExpedition(expedition => expedition.openMain(stage));
    return answer;
  }

  // ---- On the map

  async CmdEpicGridSaveReqMsg(position: CmdEpicPosition[]): Promise<void> {
    await DI.Net.send(new RequestEpicGridSave({ position }));
  }

  async CmdEpicMoveReqMsg(x: number, y: number): Promise<void> {
    await DI.Net.send(new RequestEpicMove({ position: { x, y } }));
  }

  /** @param id - the player's choice, if the event offers one */
  async CmdEpicEventClickReqMsg(
    position: CmdEpicPosition,
    item: Body<CmdEpicEventItem>,
    id?: number,
  ): Promise<boolean> {
    const answer = await sendOnce(new RequestEpicEventClick({ position, item, id }));
    if (!answer) return false;
    const { site, reward, stages } = answer;
    // The server leaves the list empty if nothing has changed.
    if (this.playInfo && stages.length) this.playInfo.stages = stages;
    this.events.mergeSites(site);
    for (const { position } of site) this.dispatchCellUpdate(position, item.eventRefId!);
    const goods = reward?.tlCmdGoods ?? [];
    if (!goods.length) return true;
    DI.CtrlMgr.CtrlTip.showRewardGet(goods);
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_UPDATE_PERCEN);
    return true;
  }

  private dispatchCellUpdate(position: CmdEpicPosition, eventId: number): void {
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_EVENT_UPDATE, position, eventId);
  }

  // ---- Battles

  async CmdEpicChallengeInfoReqMsg(
    eventRefId: number,
    position: CmdEpicPosition,
    stageRefId: number,
  ): Promise<void> {
    const answer = await DI.Net.send(new RequestEpicChallengeInfo({ eventRefId, stageRefId, position }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_DJ_RETURN, answer);
  }

  async CmdEpicChallengeReqMsg(
    eventRefId: number,
    position: CmdEpicPosition,
    stageRefId: number,
    skips: boolean,
  ): Promise<boolean> {
    const answer = await sendOnce(new RequestEpicChallenge({ eventRefId, stageRefId, position }));
    if (!answer) return false;
    const { report, site } = answer;
    if (report && skips) {
      this.showResult(report);
    } else if (report) {
      this.stageID = stageRefId;
      DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_BATTLE_IN);
      DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.Epic });
    }
    this.events.mergeSites(site);
    this.dispatchCellUpdate(position, eventRefId);
    // A victory can unlock events on other cells.
    for (const { position: other } of site) {
      if (other.x !== position.x || other.y !== position.y) this.dispatchCellUpdate(other, eventRefId);
    }
    return true;
  }

  /** Returns from a battle to the map. If the map was closed during the battle, it is loaded and opened again. */
  async comeBack(): Promise<void> {
    DI.DIEvent.dispatchEvent(DIEventType.EXPEDITION_BATTLE_END);
    const expedition = await DI.CtrlMgr.getCtrlExpedition();
    if (!expedition || expedition.expeditionMain.isLoad) return;
    await this.CmdEpicInfoReqMsg();
    const stageId = this.playInfo?.curStageRefId;
    const stage = stageId ? DI.Ref.RefMgrepicStageRef.getRef('refId', stageId) : undefined;
    if (stage) await this.CmdEpicPlayerMonsterReqMsg(true, stage);
    else expedition.openEnterList();
  }

  private showResult(report: CmdBattleReportVO): void {
    DI.CtrlMgr.CtrlTip.showRewardGet(report.cmdBattleReward?.reward?.tlCmdGoods);
    DI.showTipFW(isWinner(report) ? '挑战成功' : '挑战失败,武将全部阵亡或回合数达到上限');
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.playInfo = undefined;
    this.stageID = undefined;
    this.isJumpBattle = false;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelExpediton: ModelExpediton;
  }
}
