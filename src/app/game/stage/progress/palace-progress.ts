import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { eCommonTrialStageStatus, PlayType } from '#app/enum/campaign';
import type { CmdCommonTrialInfoRspMsg } from '#app/generated/messages';
import {
  RequestCommonTrialInfo,
  RequestCommonTrialIsAuto,
  RequestCommonTrialSweep,
} from '#app/generated/requests';
import { sendOnce } from '#app/net/send-once';
import { NetSocket } from '#framework/net-socket';
import { type ChainedStage, StageChain } from './stage-chain';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    [DIEventType.MOJING_INFO_RETURN]: [];
  }
}

/** The player's progress in the underground palace. */
export class PalaceProgress extends ModelBehavior {
  /** The next floor, or the last one if all are won; `undefined` until the server has sent the progress. */
  currentDG_StageId: number | undefined;
  /** Number of floors that the player has won. */
  passedFloors = 0;
  /** Remaining sweeps today. */
  dg_times = 0;
  /** Whether a victory starts the battle on the next floor automatically. */
  isAutoBattleNextDG = false;

  #palace: StageChain | undefined;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.getDgTmStageMain(true);
    this.listen(NetSocket.msgEventProxy, 'CmdCommonTrialOverChallengeBC', this.onCmdMainStageChangeDGBC);
  }

  /** Resets the switch, too: the server doesn't send it for a player who has never used it. */
  override async exit(): Promise<void> {
    await super.exit();
    this.currentDG_StageId = undefined;
    this.passedFloors = 0;
    this.dg_times = 0;
    this.isAutoBattleNextDG = false;
  }

  /** Returns the floors by id. */
  getDgTmStageMain(rebuild = false): ReadonlyMap<number, ChainedStage> {
    return this.#palaceChain(rebuild).stages;
  }

  /** Returns the next floor, or the last one if all are won. */
  getCurrentFloor(): ChainedStage | undefined {
    const floors = this.getDgTmStageMain();
    if (this.currentDG_StageId === undefined) return undefined;
    return floors.get(this.currentDG_StageId) ?? [...floors.values()].at(-1);
  }

  /** Returns the id of a floor, from index 0. Directly after the last floor it is that one again. */
  getDgStageMainRefIdWithIndex(index: number): number | undefined {
    const chain = this.#palaceChain();
    return chain.idAt(index) ?? chain.idAt(index - 1);
  }

  async cmdCommonTrialInfoReqMsg(): Promise<CmdCommonTrialInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestCommonTrialInfo({ type: PlayType.digong }));
    if (!answer) return undefined;
    const { challengeInfo, stage, isAutoBattle } = answer;
    this.passedFloors = stage.filter(({ status }) => status === eCommonTrialStageStatus.PASS).length;
    this.dg_times = challengeInfo.challengeLeftCount;
    this.currentDG_StageId = this.getDgStageMainRefIdWithIndex(this.passedFloors);
    if (isAutoBattle) this.isAutoBattleNextDG = isAutoBattle === 1;
    DI.DIEvent.dispatchEvent(DIEventType.MOJING_INFO_RETURN);
    return answer;
  }

  /** Sweeps the last floor that the player has won: claims its reward again without a battle. */
  async cmdCommonTrialSweepReqMsg(): Promise<void> {
    const refId = this.getCurrentFloor()?.ref.preStage;
    const answer =
      refId && (await sendOnce(new RequestCommonTrialSweep({ type: PlayType.digong, times: 1, refId })));
    if (!answer) return;
    this.dg_times = answer.challengeInfo.challengeLeftCount;
    DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.MOJING_INFO_RETURN);
  }

  async sendStageDGAutoMark(on: boolean): Promise<void> {
    const request = new RequestCommonTrialIsAuto({ isAutoBattle: Number(on), type: PlayType.digong });
    const answer = await DI.Net.send(request);
    if (answer) this.isAutoBattleNextDG = answer.isAutoBattle === 1;
  }

  onCmdMainStageChangeDGBC(): void {
    void this.cmdCommonTrialInfoReqMsg();
  }

  #palaceChain(rebuild = false): StageChain {
    if (rebuild || !this.#palace) this.#palace = new StageChain(DI.Ref.RefMgrstageRef_32.getRefAll());
    return this.#palace;
  }
}
