/*
 * Holds the event's data access: typed reading of its tables, the time left, and the lottery's two
 * requests. Reference rows go through `ModelAct` under the event's type, while the lottery
 * requests go to the server directly and name the lucky table in `jsonName`.
 */
import { DI } from '#app/controller/di';
import { EventModel } from '#app/game/festival/event-model';
import { festivalTime } from '#app/game/festival/show-festival-time';
import type { CmdActivityLuckyInfoRspMsg } from '#app/generated/messages';
import { RequestActivityLuckyAttend, RequestActivityLuckyInfo } from '#app/generated/requests';
import type { Goods } from '#app/ref/row-shapes';
import type { RechargeRow } from '#app/ref/rows/recharge';
import type { TaskRow } from '#app/ref/rows/task';
import { labourFestival, MayDayRefName } from './table-names';

/**
 * Maps each table name to its row type, which gives `getRefByName` its result type. A new name in
 * `MayDayRefName` needs an entry here too, or the lookup by name doesn't compile.
 */
interface MayDayTables {
  labourConfigRef: { key: string; value: unknown };
  labourDailyRechargeRef: RechargeRow;
  labourRechargeRef: RechargeRow;
  labourRechargeAccumRef: { refId: number; number: number; reward: Goods[] };
  labourLoginTaskRef: TaskRow;
  labourLoginRechargeRef: RechargeRow;
  labourLuckyRef: { refId: number; reward: Goods[] };
  labourLuckyTaskRef: TaskRow;
  labourDrawRewardRef: { refId: number; reward: Goods[] };
  labourDrawTaskRef: TaskRow;
}

export class ModelMayDay extends EventModel {
  declare static readonly instance: ModelMayDay;

  protected override readonly type = labourFestival;

  /** Remaining time, such as "2天03:04:05". */
  getEndTimeStr(): string {
    // Stops at zero once the event is over, instead of passing on a negative time.
    return festivalTime(Math.max(this.endTime - DI.ModelMgr.ModelTime.serverTime, 0));
  }

  /**
   * Gives an empty list when there is no table, so callers can take the first row and check it for
   * undefined.
   */
  async getRefByName<Name extends MayDayRefName>(name: Name): Promise<readonly MayDayTables[Name][]> {
    return (await DI.ModelMgr.ModelAct.tableOf<MayDayTables[Name]>(this.type, name)) ?? [];
  }

  reqLuckyInfo(activityId: string): Promise<CmdActivityLuckyInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityLuckyInfo({ activityId, jsonName: MayDayRefName.labourLuckyRef }));
  }

  /** Uses lottery tickets and shows the instant rewards. Returns whether the server accepted them. */
  async reqLuckyAttend(times: number): Promise<boolean> {
    const jsonName = MayDayRefName.labourLuckyRef;
    const answer = await DI.Net.send(
      new RequestActivityLuckyAttend({ activityId: this.actId, jsonName, times }),
    );
    // Shows the goods here, so callers need only the returned flag.
    if (answer) DI.CtrlMgr.CtrlTip.showRewardGet(answer.reward.tlCmdGoods);
    return !!answer;
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelMayDay: ModelMayDay;
  }
}
