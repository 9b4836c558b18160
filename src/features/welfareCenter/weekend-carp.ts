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

/** Weekend carp event and its prize wheel. */
export class WeekendCarp extends ModelBehavior {
  /** Time of the main draw, in seconds. */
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

  /** Spins the wheel once. */
  CmdWeekendCarpDrawReqMsg(): Promise<CmdWeekendCarpDrawRspMsg | undefined> {
    return DI.Net.send(new RequestWeekendCarpDraw());
  }

  /** Loads the public list of the wheel's prizes. */
  CmdWeekendCarpRecordReqMsg(): Promise<CmdWeekendCarpRecordRspMsg | undefined> {
    return DI.Net.send(new RequestWeekendCarpRecord());
  }

  /** Returns the seconds until the main draw; 0 or less after it. */
  getWeekendCarpEndTime(): number {
    return this.#endTime - TimeUtil.nowSec();
  }
}
