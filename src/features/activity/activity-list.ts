import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivityJsonRspMsg, CmdActivitySimpleVO } from '#app/generated/messages';
import { RequestActivityJson } from '#app/generated/requests';
import type { RankReward } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { Func } from '#framework/func';

/** Table of a timed activity. Requests about the table send `actId`, the activity's id. */
// biome-ignore lint/suspicious/noExplicitAny: each activity has tables of its own
interface ActivityTable<Row = any> extends ReadonlyArray<Row> {
  readonly actId: string;
}

const rankTable = 'summonFeastRankSumonRef';

/** Timed activities of the server: which ones run, until when, and their tables. */
export class ActivityList extends ModelBehavior {
  /**
   * Tables that `cmdActivityJsonReqMsg` has loaded, by name. A second activity's table of the same name replaces the
   * first one. Tables are removed when their activity ends.
   */
  readonly jsonMap = new Map<string, ActivityTable>();

  override async enter(): Promise<void> {
    await super.enter();
    this.listen(DI.CacheMgr.removed, 'CmdActivitySimpleVO', this.dropEndedTables);
  }

  override async afterEnterGame(): Promise<void> {
    await super.afterEnterGame();
    this.dropEndedTables();
  }

  // ---- Running activities

  /** Returns the running activity of a type; the first one if there are several. */
  getCmdActivitySimpleVO(type: CmdActivityTypeEnum): CmdActivitySimpleVO | undefined {
    return this.listed(type).find(activity => this.isRunning(activity));
  }

  isRunning(activity: CmdActivitySimpleVO): boolean {
    const [start, end] = timesOf(activity);
    const now = TimeUtil.now();
    return start * 1000 <= now && now < end * 1000;
  }

  /** End of a type's open activity, in seconds; of the last one if there are several. 0 when none is open. */
  getActEndTime(type = CmdActivityTypeEnum.summonFeast): number {
    const last = this.listed(type).findLast(activity => this.isOpenNow(activity));
    return last ? timesOf(last)[1] : 0;
  }

  isOpenAct(type: CmdActivityTypeEnum): boolean {
    return !!this.getCmdActivitySimpleVO(type) && this.getActEndTime(type) > DI.ModelMgr.ModelTime.serverTime;
  }

  /** Whether the summon banquet is open. */
  checkActOpen(): boolean {
    return this.listed(CmdActivityTypeEnum.summonFeast).some(activity => this.isOpenNow(activity));
  }

  /** Like `isRunning`, but on the server's clock and with the last second included. */
  private isOpenNow(activity: CmdActivitySimpleVO): boolean {
    const [start, end] = timesOf(activity);
    const now = DI.ModelMgr.ModelTime.serverTime;
    return start <= now && now <= end;
  }

  private listed(type: CmdActivityTypeEnum): CmdActivitySimpleVO[] {
    return DI.CacheMgr.getTlCmdActivitySimpleVO().filter(
      ({ cmdActivityTypeEnum }) => cmdActivityTypeEnum === type,
    );
  }

  // ---- Tables

  /**
   * Loads tables of an activity into `jsonMap`:
   *
   * ```ts
   * const activity = ModelAct.getCmdActivitySimpleVO(CmdActivityTypeEnum.luckyStar);
   * if (activity) await ModelAct.cmdActivityJsonReqMsg(activity.id, activity.jsonNames);
   * const rows = ModelAct.jsonMap.get('luckyStarRef');
   * ```
   */
  async cmdActivityJsonReqMsg(
    activityId: string,
    tlJsonName: readonly string[],
  ): Promise<CmdActivityJsonRspMsg | undefined> {
    const answer = await DI.Net.send(new RequestActivityJson({ activityId, tlJsonName }));
    for (const { jsonName, value } of answer?.cmdActivityJson ?? []) {
      const rows = Func.getJsonDataByStr<unknown[]>(value);
      if (Array.isArray(rows)) this.jsonMap.set(jsonName, Object.assign(rows, { actId: activityId }));
      else this.error('活动配置不是表', jsonName);
    }
    return answer;
  }

  /**
   * Returns a table of the running activity of a type, and loads it if necessary. `undefined` when none runs. Screens
   * of events get their rows this way:
   *
   * ```ts
   * const rows = await ModelAct.tableOf<StarRow>(CmdActivityTypeEnum.luckyStar, 'luckyStarAwardRef');
   * ```
   */
  async tableOf<Row>(type: CmdActivityTypeEnum, name: string): Promise<ActivityTable<Row> | undefined> {
    const activity = this.getCmdActivitySimpleVO(type);
    if (!activity) return undefined;
    if (this.jsonMap.get(name)?.actId !== activity.id) {
      await this.cmdActivityJsonReqMsg(activity.id, activity.jsonNames);
    }
    const table = this.jsonMap.get(name);
    return table?.actId === activity.id ? table : undefined;
  }

  /** Names of an activity's settings tables, whose rows are a key and a value. */
  settingTables({ jsonNames }: CmdActivitySimpleVO): string[] {
    return jsonNames.filter(name => name.includes('ConfigRef'));
  }

  /**
   * Returns the id of the function that opens an activity. `null` when no activity of the type is listed, `undefined`
   * when its settings name no function.
   */
  async getActRefIdByType(type = CmdActivityTypeEnum.summonFeast): Promise<number | null | undefined> {
    const [activity] = this.listed(type);
    if (!activity) return null;
    const names = this.settingTables(activity);
    await this.cmdActivityJsonReqMsg(activity.id, names);
    const rows = names.flatMap(name => this.jsonMap.get(name) ?? []);
    return rows.find(({ key }) => key === 'id')?.value;
  }

  /** Reads a table from an answer without caching it. `null` when the answer lacks it. */
  getActivityRefByRefName<Row>(jsonName: string, { cmdActivityJson }: CmdActivityJsonRspMsg): Row[] | null {
    const found = cmdActivityJson.find(table => table.jsonName === jsonName);
    return (found && Func.getJsonDataByStr<Row[]>(found.value)) ?? null;
  }

  /** Number of the ranking reward for a rank of the summon banquet, counted from 1. -1 for ranks without a reward. */
  getRankTypeIndex(place: number): number {
    const rows: readonly RankReward[] = this.jsonMap.get(rankTable) ?? [];
    return rows.findIndex(({ max }) => max >= place) + 1 || -1;
  }

  /** Removes the tables of ended activities: a purchase that named one would be lost. */
  private dropEndedTables(): void {
    for (const [name, { actId }] of this.jsonMap) {
      if (!DI.CacheMgr.getCmdActivitySimpleVO(actId)) this.jsonMap.delete(name);
    }
  }
}

/** Start and end in seconds. */
function timesOf({ cmdActivityTime }: CmdActivitySimpleVO): [start: number, end: number] {
  return [cmdActivityTime?.startTime ?? 0, cmdActivityTime?.endTime ?? 0];
}
