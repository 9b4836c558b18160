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

/** How deep the player has come in the underground palace. */
export class PalaceProgress extends ModelBehavior {
  /** The floor that is fought next, or the last one. Nothing before the server has told. */
  currentDG_StageId: number | undefined;
  /** How many floors the player has won. */
  passedFloors = 0;
  /** How often the floor before it can still be swept today. */
  dg_times = 0;
  /** Whether the next floor is fought by itself after a victory. */
  isAutoBattleNextDG = false;

  #palace: StageChain | undefined;

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.getDgTmStageMain(true);
    this.listen(NetSocket.msgEventProxy, 'CmdCommonTrialOverChallengeBC', this.onCmdMainStageChangeDGBC);
  }

  /** The server says nothing of a switch that was never on: the next player must not inherit it. */
  override async exit(): Promise<void> {
    await super.exit();
    this.currentDG_StageId = undefined;
    this.passedFloors = 0;
    this.dg_times = 0;
    this.isAutoBattleNextDG = false;
  }

  /** The floors by their ids. */
  getDgTmStageMain(rebuild = false): ReadonlyMap<number, ChainedStage> {
    return this.#palaceChain(rebuild).stages;
  }

  /** The floor that is shown: also when the last one is won, and no other follows. */
  getCurrentFloor(): ChainedStage | undefined {
    const floors = this.getDgTmStageMain();
    if (this.currentDG_StageId === undefined) return undefined;
    return floors.get(this.currentDG_StageId) ?? [...floors.values()].at(-1);
  }

  /** The floor at a place, 0 for the first one. After the last one comes that one again. */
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

  /** Takes once more what the floor before the current one brings. */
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
