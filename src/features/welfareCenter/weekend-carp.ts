import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import type {
  CmdWeekendCarpDrawRspMsg,
  CmdWeekendCarpInfoRspMsg,
  CmdWeekendCarpRecordRspMsg,
} from '#app/generated/messages';
import {
  RequestWeekendCarpDraw,
  RequestWeekendCarpInfo,
  RequestWeekendCarpRecord,
} from '#app/generated/requests';
import { TimeUtil } from '#app/utils/time-util';

/** The golden carp of the weekend, and the wheel of blessings that turns with it. */
export class WeekendCarp extends ModelBehavior {
  /** In seconds. */
  #endTime = 0;

  override async exit(): Promise<void> {
    await super.exit();
    this.#endTime = 0;
  }

  async CmdWeekendCarpInfoReqMsg(): Promise<CmdWeekendCarpInfoRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestWeekendCarpInfo());
    this.#endTime = answer?.endTime ?? this.#endTime;
    return answer;
  }

  /** Turns the wheel once. */
  CmdWeekendCarpDrawReqMsg(): Promise<CmdWeekendCarpDrawRspMsg | undefined> {
    return DI.Net.send(new RequestWeekendCarpDraw());
  }

  /** What the wheel has given to the players of the server. */
  CmdWeekendCarpRecordReqMsg(): Promise<CmdWeekendCarpRecordRspMsg | undefined> {
    return DI.Net.send(new RequestWeekendCarpRecord());
  }

  /** In how many seconds the carp is drawn; 0 or less when it has been. */
  getWeekendCarpEndTime(): number {
    return this.#endTime - TimeUtil.nowSec();
  }
}
