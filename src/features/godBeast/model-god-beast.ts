import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { showReward } from '#app/game/beast-event/show-reward';
import { EventModel } from '#app/game/festival/event-model';
import type { ActivityKyLinBoxType, ActivityKyLinDiceType } from '#app/generated/enums';
import type {
  CmdActivityKyLinBuySpecialDiceRspMsg,
  CmdActivityKyLinShowBattleRspMsg,
  CmdActivityKyLinStageInfoRspMsg,
  CmdActivityKyLinTanBaoInfoRspMsg,
  CmdActivityKyLinTanSuoInfoRspMsg,
  CmdActivityKyLinUseDiceRspMsg,
  CmdActivityKyLinZhenLingInfoRspMsg,
  CmdActivityKyLinZhiZhenInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestActivityKyLinBoxReward,
  RequestActivityKyLinBuySpecialDice,
  RequestActivityKyLinLottery,
  RequestActivityKyLinResetting,
  RequestActivityKyLinSelectLike,
  RequestActivityKyLinShowBattle,
  RequestActivityKyLinStageInfo,
  RequestActivityKyLinTanBaoInfo,
  RequestActivityKyLinTanSuoInfo,
  RequestActivityKyLinUseDice,
  RequestActivityKyLinZhenLingActivation,
  RequestActivityKyLinZhenLingInfo,
  RequestActivityKyLinZhiZhenInfo,
  RequestStartBattle,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { type GodBeastRefName, godBeastEvent } from './table-names';

/**
 * Requests of the board event of the beast 辟邪. Rewards that no screen shows are shown here. The methods return
 * `undefined` or `false` if the server refuses.
 *
 * ```ts
 * const { ModelGodBeast } = DI.ModelMgr;
 * if (await ModelGodBeast.reqLottery()) this.refresh();
 * ```
 */
export class ModelGodBeast extends EventModel {
  declare static readonly instance: ModelGodBeast;

  protected override readonly type = godBeastEvent;

  /** Returns the rows of one of the event's tables, in order. Empty while the event isn't running. */
  getRefByName<Row>(name: GodBeastRefName): Promise<readonly Row[]> {
    return this.loadRows(name);
  }

  private get event(): { activityId: string } {
    return { activityId: this.actId };
  }

  // ---- The board

  reqExplorekInfo(): Promise<CmdActivityKyLinTanSuoInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityKyLinTanSuoInfo(this.event));
  }

  /** @param number - the number that a golden die shall show */
  reqExplorekUseDice(
    diceType: ActivityKyLinDiceType,
    number?: number,
  ): Promise<CmdActivityKyLinUseDiceRspMsg | undefined> {
    return DI.Net.send(
      new RequestActivityKyLinUseDice({ ...this.event, diceType, ...(number && { number }) }),
    );
  }

  reqBuySpecialDice(): Promise<CmdActivityKyLinBuySpecialDiceRspMsg | undefined> {
    return DI.Net.send(new RequestActivityKyLinBuySpecialDice(this.event));
  }

  reqStageInfo(stageRefId: number): Promise<CmdActivityKyLinStageInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityKyLinStageInfo({ ...this.event, stageRefId }));
  }

  /** Fights a stage with the main team. Returns whether the battle has started. */
  async reqChallenge(stageRefId: number): Promise<boolean> {
    const answer = await sendOnce(new RequestStartBattle({ ...this.event, stageRefId }));
    if (!answer?.report) return false;
    DI.CtrlMgr.CtrlBattle.enterBattle({ report: answer.report });
    return true;
  }

  // ---- The hunt

  reqLotteryInfo(): Promise<CmdActivityKyLinTanBaoInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityKyLinTanBaoInfo(this.event));
  }

  async reqLikeSelect(refId: number): Promise<boolean> {
    const answer = await DI.Net.send(new RequestActivityKyLinSelectLike({ ...this.event, refId }));
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.ACT_GOD_BEAST_CHANGE_LUCK);
    return !!answer;
  }

  async reqLottery(): Promise<boolean> {
    return showReward(await DI.Net.send(new RequestActivityKyLinLottery(this.event)));
  }

  async reqResetLottery(): Promise<boolean> {
    return !!(await DI.Net.send(new RequestActivityKyLinResetting(this.event)));
  }

  // ---- The spirit, the array and their boxes

  reqZheLinInfo(): Promise<CmdActivityKyLinZhenLingInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityKyLinZhenLingInfo(this.event));
  }

  async reqActivityZhenLin(): Promise<boolean> {
    return showReward(await DI.Net.send(new RequestActivityKyLinZhenLingActivation(this.event)));
  }

  /** Requests a battle that shows the beast's abilities. The answer contains the id of its report. */
  reqZhenLinChallenge(): Promise<CmdActivityKyLinShowBattleRspMsg | undefined> {
    return DI.Net.send(new RequestActivityKyLinShowBattle(this.event));
  }

  reqZhenFaInfo(): Promise<CmdActivityKyLinZhiZhenInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityKyLinZhiZhenInfo(this.event));
  }

  async reqBoxReward(refId: number, type: ActivityKyLinBoxType): Promise<boolean> {
    return showReward(await sendOnce(new RequestActivityKyLinBoxReward({ ...this.event, refId, type })));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelGodBeast: ModelGodBeast;
  }
}

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.ACT_GOD_BEAST_CHANGE_LUCK]: [];
  }
}
