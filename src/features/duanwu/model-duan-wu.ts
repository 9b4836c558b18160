import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { EventModel } from '#app/game/festival/event-model';
import { festivalTime } from '#app/game/festival/show-festival-time';
import type {
  CmdActivityDragonBoatDrawInfoRspMsg,
  CmdActivityDragonBoatLikeInfoRspMsg,
  CmdActivityDragonBoatRaceInfoRspMsg,
} from '#app/generated/messages';
import {
  RequestActivityDragonBoatDrawInfo,
  RequestActivityDragonBoatGuess,
  RequestActivityDragonBoatLikeInfo,
  RequestActivityDragonBoatLottery,
  RequestActivityDragonBoatRaceInfo,
  RequestActivityDragonBoatSelectLike,
} from '#app/generated/requests';
import { boatFestival } from './table-names';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The server has accepted a bet. */
    [DIEventType.DUAN_WU_GUESSING_SUCCESS]: [];
  }
}

/**
 * Requests of the dragon boat festival: its lottery and its race. Rewards are shown here. The methods return
 * `undefined` or `false` if the server refuses.
 *
 * ```ts
 * const { ModelDuanWu } = DI.ModelMgr;
 * if (await ModelDuanWu.CmdActivityDragonBoatGuessReqMsg(boat.refId, 5)) this.unload();
 * ```
 */
export class ModelDuanWu extends EventModel {
  declare static readonly instance: ModelDuanWu;

  protected override readonly type = boatFestival;

  get activityID(): string {
    return this.actId;
  }

  /** Time left until the end of the festival, such as "2天03:04:05". */
  getEndTime(): string {
    return festivalTime(Math.max(this.endTime - DI.ModelMgr.ModelTime.serverTime, 0));
  }

  // ---- The lottery

  CmdActivityDragonBoatDrawInfoReqMsg(): Promise<CmdActivityDragonBoatDrawInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityDragonBoatDrawInfo({ activityId: this.activityID }));
  }

  /** @param num - 1, 10 or 50 */
  async CmdActivityDragonBoatLotteryReqMsg(num: number): Promise<boolean> {
    const { ModelSummon } = DI.ModelMgr;
    const request = new RequestActivityDragonBoatLottery({ activityId: this.activityID, num });
    const answer = await ModelSummon.draw(request);
    if (answer) void ModelSummon.showDrawn(answer.reward.tlCmdGoods);
    return !!answer;
  }

  CmdActivityDragonBoatLikeInfoReqMsg(): Promise<CmdActivityDragonBoatLikeInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityDragonBoatLikeInfo({ activityId: this.activityID }));
  }

  async CmdActivityDragonBoatSelectLikeReqMsg(likeRewardRefId: number): Promise<boolean> {
    const { activityID: activityId } = this;
    const answer = await DI.Net.send(
      new RequestActivityDragonBoatSelectLike({ activityId, likeRewardRefId }),
    );
    if (answer) DI.DIEvent.dispatchEvent(DIEventType.DUAN_WU_LIKE_REWARD_ID, likeRewardRefId);
    return !!answer;
  }

  // ---- The race

  CmdActivityDragonBoatRaceInfoReqMsg(): Promise<CmdActivityDragonBoatRaceInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityDragonBoatRaceInfo({ activityId: this.activityID }));
  }

  async CmdActivityDragonBoatGuessReqMsg(boatRefId: number, wager: number): Promise<boolean> {
    const { activityID: activityId } = this;
    const answer = await DI.Net.send(new RequestActivityDragonBoatGuess({ activityId, boatRefId, wager }));
    if (!answer) return false;
    // The winnings of a bet usually arrive by mail after the race.
    const { tlCmdGoods } = answer.reward;
    if (tlCmdGoods.length) DI.CtrlMgr.CtrlTip.showRewardGet(tlCmdGoods);
    DI.DIEvent.dispatchEvent(DIEventType.DUAN_WU_GUESSING_SUCCESS);
    return true;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelDuanWu: ModelDuanWu;
  }
}
