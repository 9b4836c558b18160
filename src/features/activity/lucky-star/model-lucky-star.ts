import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type {
  CmdActivityLuckyStarDrawRspMsg,
  CmdActivityLuckyStarInfoRspMsg,
  CmdActivityLuckyStarResettingRspMsg,
} from '#app/generated/messages';
import {
  RequestActivityLuckyStarChoice,
  RequestActivityLuckyStarDraw,
  RequestActivityLuckyStarInfo,
  RequestActivityLuckyStarResetting,
} from '#app/generated/requests';
import { hasUnclaimed } from '../has-unclaimed';
import type { StarAward, StarCost } from './rows';

const event = CmdActivityTypeEnum.luckyStar;
const jsonName = 'luckyStarAwardRef';

interface StarTables {
  luckyStarAwardRef: StarAward;
  luckyStarConsumeRef: StarCost;
}

/**
 * Tables and requests of the lucky star wheel:
 *
 * ```ts
 * await ModelLuckStar.requestActivityInfo();
 * const answer = await ModelLuckStar.draw();
 * ```
 */
export class ModelLuckStar extends ModelBehavior {
  declare static readonly instance: ModelLuckStar;

  get activityID(): string {
    return DI.ModelMgr.ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  }

  /** In seconds. */
  get endActivityTime(): number {
    return DI.ModelMgr.ModelAct.getActEndTime(event);
  }

  /** Loads the tables of the event. */
  async requestActivityInfo(): Promise<void> {
    await DI.ModelMgr.ModelAct.tableOf(event, jsonName);
  }

  /** Rows of a table. Empty unless the event runs and its tables are loaded. */
  getActivityRefByRefName<Name extends keyof StarTables>(name: Name): readonly StarTables[Name][] {
    return DI.ModelMgr.ModelAct.jsonMap.get(name) ?? [];
  }

  getLuckStarByRefId(refId: number): StarAward | undefined {
    return this.getActivityRefByRefName(jsonName).find(award => award.refId === refId);
  }

  /** Whether the free pack of the day can be claimed. */
  getBuyEntranceRedPoint(): boolean {
    return hasUnclaimed(event, 'luckyStarGiftRef');
  }

  // ---- The current round

  private get table() {
    return { activityId: this.activityID, jsonName };
  }

  requestTurn(): Promise<CmdActivityLuckyStarInfoRspMsg | undefined> {
    return DI.Net.send(new RequestActivityLuckyStarInfo(this.table));
  }

  /** Sends the selected rewards, and returns those that the server has stored. */
  async choose(refIds: readonly number[]): Promise<number[] | undefined> {
    const answer = await DI.Net.send(new RequestActivityLuckyStarChoice({ ...this.table, id: [...refIds] }));
    return answer?.tlResId;
  }

  /** Draws once. A second call before the answer is ignored. */
  draw(): Promise<CmdActivityLuckyStarDrawRspMsg | undefined> {
    return DI.ModelMgr.ModelSummon.draw(new RequestActivityLuckyStarDraw(this.table));
  }

  reset(): Promise<CmdActivityLuckyStarResettingRspMsg | undefined> {
    return DI.Net.send(new RequestActivityLuckyStarResetting(this.table));
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelLuckStar: ModelLuckStar;
  }
}
