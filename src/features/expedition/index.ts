/*
 * Creates the layers of the expedition and offers one method to open each, so that other code
 * needs only the controller. Every method hands its argument to `load`, and the layer receives it
 * as its data: a stage row, a land's id, a server answer or the place of an event. Layers reach
 * each other through here as well, as when a record opens its team. Importing the module is enough
 * to register the controller.
 */
import { CtrlBehavior } from '#app/base/ctrl-behavior';
import { DI } from '#app/controller/di';
import type { CmdEpicStageInfoRspMsg, CmdEpicStageItem } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { EventPlace } from './events/event-place';
import { ExpeditionEvenBY } from './events/expedition-even-by';
import { ExpeditionEvenDJ } from './events/expedition-even-dj';
import { ExpeditionEvenST } from './events/expedition-even-st';
import { ExpeditionEvenTALK } from './events/expedition-even-talk';
import { ExpeditionEvenZLP } from './events/expedition-even-zlp';
import { ExpeditionEnter } from './expedition-enter';
import { ExpeditionHeros } from './expedition-heros';
import { ExpeditionInfo } from './expedition-info';
import { ExpeditionListShow } from './expedition-list-show';
import { ExpeditionMain } from './expedition-main';
import { ExpeditionPlayerInfo } from './expedition-player-info';
import { ExpeditionRecord } from './expedition-record';
import { ExpeditionRewards } from './expedition-rewards';

type StageRow = RefRow<'epicStageRef'>;

/** Controller of the expedition: journeys across maps that are covered by clouds. */
export class CtrlExpedition extends CtrlBehavior {
  /**
   * Only narrows the type of `instance` and emits no field, so nothing on this class hides an
   * inherited value.
   */
  declare static readonly instance: CtrlExpedition;

  readonly expeditionEnter = this.createUI(ExpeditionEnter);
  readonly expeditionInfo = this.createUI(ExpeditionInfo);
  readonly expeditionMain = this.createUI(ExpeditionMain);
  readonly expeditionHeros = this.createUI(ExpeditionHeros);
  readonly expeditionRewards = this.createUI(ExpeditionRewards);
  readonly expeditionRecord = this.createUI(ExpeditionRecord);
  readonly expeditionPlayerInfo = this.createUI(ExpeditionPlayerInfo);
  readonly expeditionListShow = this.createUI(ExpeditionListShow);
  readonly expeditionEvenST = this.createUI(ExpeditionEvenST);
  readonly expeditionEvenBY = this.createUI(ExpeditionEvenBY);
  readonly expeditionEvenDJ = this.createUI(ExpeditionEvenDJ);
  readonly expeditionEvenZLP = this.createUI(ExpeditionEvenZLP);
  readonly expeditionEvenTALK = this.createUI(ExpeditionEvenTALK);

  override async enter(): Promise<void> {
    // The base class enters first, and `enter` resolves only once `badgeRef` is loaded too.
    await super.enter();
    await DI.Ref.preload('badgeRef');
  }

  // ---- Lands

  openEnterList(): void {
    this.expeditionEnter.load();
  }

  openMissionInfo(stage: StageRow): void {
    this.expeditionInfo.load(stage);
  }

  openMain(stage: StageRow): void {
    this.expeditionMain.load(stage);
  }

  openMyHeros(): void {
    this.expeditionHeros.load();
  }

  openRewards(stageId: number): void {
    this.expeditionRewards.load(stageId);
  }

  openRecord(answer: CmdEpicStageInfoRspMsg): void {
    this.expeditionRecord.load(answer);
  }

  openRecordList(pass: CmdEpicStageItem | null | undefined): void {
    // The layer takes the record apart without a check, so a missing one ends in a tip and nothing
    // is loaded.
    if (pass) this.expeditionPlayerInfo.load(pass);
    else DI.showTipFW('玩家阵容数据有误');
  }

  openMyReward(): void {
    this.expeditionListShow.load();
  }

  // ---- Events

  /** Opens a spring or a shrine. */
  openSTorH(place: EventPlace): void {
    this.expeditionEvenST.load(place);
  }

  /** Opens the choice of a hero who joins. */
  openBB(place: EventPlace): void {
    this.expeditionEvenBY.load(place);
  }

  /** Opens the dialog of an enemy team. */
  openDJ(place: EventPlace): void {
    this.expeditionEvenDJ.load(place);
  }

  /** Opens a statue that offers buffs. */
  openZLP(place: EventPlace): void {
    this.expeditionEvenZLP.load(place);
  }

  /** @param talk - an event, or the id of a talk */
  openTALK(talk: EventPlace | number): void {
    // Both forms are passed on as they are, so telling an event from an id is left to the layer.
    this.expeditionEvenTALK.load(talk);
  }
}

// Runs when the module is first imported, after the class exists.
DI.CtrlMgr.initCtrl(CtrlExpedition);

/**
 * Adds the controller to the type of the manager, which lets `DI.CtrlMgr.CtrlExpedition` compile.
 * It has no effect at runtime.
 */
declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlExpedition: CtrlExpedition;
  }
}
