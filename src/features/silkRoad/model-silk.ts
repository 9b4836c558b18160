/*
 * Keeps the silk road's data for its screens and sends the requests for the gold camel and the
 * altars. Most requests here follow one path: wait for the answer, store it in a field, then
 * dispatch an event, so that listeners find the new data in the model. Without an answer they stop
 * early and leave the fields as they were. The fields for caravans and for the player's counters
 * are inherited, but `clearInfo` resets them together with the ones declared here.
 */
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { enumBattleType } from '#app/enum/battle-type';
import { GroupStatus, ServerGroupType } from '#app/enum/server-group';
import type {
  CmdPlayerCommonInfoRspMsg,
  CmdServerGroupFunction,
  CmdServerGroupFunctionRspMsg,
  CmdSilkBossInfoCSRspMsg,
  CmdSilkBossPlayerInfo,
  CmdSilkWorshipInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestPlayerCommonInfo,
  RequestSilkBossChallengeCS,
  RequestSilkBossInfo,
  RequestSilkBossInfoCS,
  RequestSilkBossServerDamageCS,
  RequestSilkWorshipDonate,
  RequestSilkWorshipInfo,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import type { Int64 } from '#framework/proto/int64';
import { CaravanRequests, showReward } from './caravans/caravan-requests';

/**
 * Types the arguments of three events that are dispatched below. The altar counts from 0 here,
 * unlike in the requests.
 */
declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.SILK_GOLD_CAMEL_SERVER_INFO_RETURN]: [];
    [DIEventType.SILK_GOLD_CAMEL_INFO_RETURN]: [player: CmdSilkBossPlayerInfo];
    [DIEventType.SILK_TOWER_INFO]: [altar: number];
  }
}

/** Silk road: caravans of all servers, the gold camel and two altars. */
export class ModelSilk extends CaravanRequests {
  /**
   * `declare` only narrows the type of the inherited static. Without it, a field could be emitted
   * that hides the inherited value.
   */
  declare static readonly instance: ModelSilk;

  override readonly serverGroupType = ServerGroupType.silk;

  /**
   * True from the start, so the road counts as open until `onTimes` brings its status.
   */
  silkOpen = true;
  silk: CmdServerGroupFunction | null = null;

  bossInfo: CmdSilkBossInfoCSRspMsg | null = null;
  myGoldCamelInfo: CmdSilkBossPlayerInfo | null = null;
  /** Data of both altars. */
  towerInfo: [CmdSilkWorshipInfoRspMsg | null, CmdSilkWorshipInfoRspMsg | null] | null = null;

  protected override onTimes({ silk }: CmdServerGroupFunctionRspMsg): void {
    this.silk = silk;
    this.silkOpen = silk.status === GroupStatus.running;
  }

  override async exit(): Promise<void> {
    await super.exit();
    this.clearInfo();
  }

  /** Clears the data of the silk road's screens. */
  clearInfo(): void {
    // Readers must cope with null: `robberyAttempts`, for instance, then counts no attempts as
    // used or bought. `silk` and `silkOpen` are kept, as they tell when the road is open and not
    // what a screen shows.
    this.silkInfo = null;
    this.myInfo = null;
    this.towerInfo = null;
    this.bossInfo = null;
    this.tlCamel = null;
    this.myGoldCamelInfo = null;
  }

  // ---- Gold camel

  async cmdSilkBossInfoCSReqMsg(): Promise<void> {
    const answer = await this.askGroup(new RequestSilkBossInfoCS());
    if (!answer) return;
    this.bossInfo = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_GOLD_CAMEL_SERVER_INFO_RETURN);
  }

  /** Loads the player's attempts. Returns whether the server answered. */
  async cmdSilkBossInfoReqMsg(): Promise<boolean> {
    const answer = await DI.Net.send(new RequestSilkBossInfo());
    if (!answer) return false;
    this.myGoldCamelInfo = answer.playerInfo;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_GOLD_CAMEL_INFO_RETURN, answer.playerInfo);
    return true;
  }

  /** @param auto - shows only the reward, without the battle */
  async cmdSilkBossChallengeCSReqMsg(auto = false): Promise<void> {
    const answer = await this.askGroupOnce(new RequestSilkBossChallengeCS());
    if (!answer) return;
    // Takes the attempt off locally, so 3 left become 2 on the screen without another request. If
    // the player's data was never loaded, there is nothing to correct.
    if (this.myGoldCamelInfo) {
      this.myGoldCamelInfo.leftTimes--;
      DI.DIEvent.dispatchEvent(DIEventType.SILK_GOLD_CAMEL_INFO_RETURN, this.myGoldCamelInfo);
    }
    const { report } = answer;
    if (auto) {
      showReward(report?.cmdBattleReward?.reward);
      // No battle follows in this case, so the shared data of the gold camel is reloaded at once.
      // The call isn't awaited: the caller goes on before the new data is there.
      void this.cmdSilkBossInfoCSReqMsg();
    } else if (report) {
      DI.CtrlMgr.CtrlBattle.enterBattle({ report, fightType: enumBattleType.silkBoss });
    }
  }

  /** Returns the damage that the player's server has done to the gold camel. */
  async CmdSilkBossServerDamageCSReqMsg(): Promise<number> {
    // No answer and no damage both give 0.
    return (await this.askGroup(new RequestSilkBossServerDamageCS()))?.damage || 0;
  }

  // ---- Altars

  /** @param altar - 0 or 1. The server counts from 1. */
  async cmdSilkWorshipInfoReqMsg(altar: number): Promise<boolean> {
    return this.takeAltar(altar, await DI.Net.send(new RequestSilkWorshipInfo({ type: altar + 1 })));
  }

  /**
   * The answer also carries the altar's new state, so `takeAltar` stores it like a normal load and
   * no second request is needed. The reward appears only if there was an answer.
   */
  async cmdSilkWorshipDonateReqMsg(altar: number, refId: number): Promise<void> {
    const answer = await sendOnce(new RequestSilkWorshipDonate({ type: altar + 1, refId }));
    if (this.takeAltar(altar, answer)) showReward(answer?.reward);
  }

  /**
   * Creates the pair with the first answer, so the other altar can still be null: if altar 1
   * answers first, the pair is `[null, answer]`. The answer is stored before the event, because
   * listeners read it from `towerInfo`.
   */
  private takeAltar(altar: number, answer: CmdSilkWorshipInfoRspMsg | undefined): boolean {
    if (!answer) return false;
    this.towerInfo ??= [null, null];
    this.towerInfo[altar] = answer;
    DI.DIEvent.dispatchEvent(DIEventType.SILK_TOWER_INFO, altar);
    return true;
  }

  // ---- Players

  /** Loads a player of any server, with his team for a type of battle. */
  requestCmdPlayerCommonInfo(
    playerId: Int64,
    fightType = enumBattleType.silkDef,
  ): Promise<CmdPlayerCommonInfoRspMsg | undefined> {
    // Stores nothing in the model; the caller gets the answer, or undefined without one.
    return DI.Net.send(new RequestPlayerCommonInfo({ playerId, fightType }));
  }
}

/**
 * Makes `DI.ModelMgr.ModelSilk` known to the type checker. This is a type only and creates no
 * model.
 */
declare module '#app/controller/model-mgr' {
  interface Models {
    ModelSilk: ModelSilk;
  }
}
