import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdActivityJsonRspMsg, CmdActivitySimpleVO } from '#app/generated/messages';
import { RequestActivityJson } from '#app/generated/requests';
import type { RankReward } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { Func } from '#framework/func';

/**
 * A table that the server keeps for an activity. `actId` is the activity's id, which goes with every request about the
 * table.
 */
// biome-ignore lint/suspicious/noExplicitAny: each activity has tables of its own
interface ActivityTable<Row = any> extends ReadonlyArray<Row> {
  readonly actId: string;
}

const rankTable = 'summonFeastRankSumonRef';

/** Knows the timed activities of the server: which ones run, until when, and their tables. */
export class ActivityList extends ModelBehavior {
  /**
   * The tables that were loaded with `cmdActivityJsonReqMsg`, by their names. Two activities with a table of the same
   * name share the place. The tables of an activity go when it does.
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

  // ---- Which activities run

  /** The running activity of a type; the first one when there are several. */
  getCmdActivitySimpleVO(type: CmdActivityTypeEnum): CmdActivitySimpleVO | undefined {
    return this.listed(type).find(activity => this.isRunning(activity));
  }

  /** Whether it is between its beginning and its end. */
  isRunning(activity: CmdActivitySimpleVO): boolean {
    const [start, end] = timesOf(activity);
    const now = TimeUtil.now();
    return start * 1000 <= now && now < end * 1000;
  }

  /** When the running activity of a type ends, in seconds; the last one when there are several. 0 when none runs. */
  getActEndTime(type = CmdActivityTypeEnum.summonFeast): number {
    const last = this.listed(type).findLast(activity => this.isOpenNow(activity));
    return last ? timesOf(last)[1] : 0;
  }

  isOpenAct(type: CmdActivityTypeEnum): boolean {
    return !!this.getCmdActivitySimpleVO(type) && this.getActEndTime(type) > DI.ModelMgr.ModelTime.serverTime;
  }

  /** Whether the summon banquet takes place. */
  checkActOpen(): boolean {
    return this.listed(CmdActivityTypeEnum.summonFeast).some(activity => this.isOpenNow(activity));
  }

  /** The same for the second of the server's clock. That of the end still belongs to it. */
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

  // ---- Their tables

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
   * A table of the running activity of a type, loaded if it has to be; nothing when none runs. This is how screens of
   * events get their rows:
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

  /** The names of an activity's tables that hold its settings, as rows of a key and a value. */
  settingTables({ jsonNames }: CmdActivitySimpleVO): string[] {
    return jsonNames.filter(name => name.includes('ConfigRef'));
  }

  /**
   * The function that leads to an activity, from its settings. Null when no activity of the type is listed, nothing when
   * it names none.
   */
  async getActRefIdByType(type = CmdActivityTypeEnum.summonFeast): Promise<number | null | undefined> {
    const [activity] = this.listed(type);
    if (!activity) return null;
    const names = this.settingTables(activity);
    await this.cmdActivityJsonReqMsg(activity.id, names);
    const rows = names.flatMap(name => this.jsonMap.get(name) ?? []);
    return rows.find(({ key }) => key === 'id')?.value;
  }

  /** A table out of an answer, without keeping it; null when the answer lacks it. */
  getActivityRefByRefName<Row>(jsonName: string, { cmdActivityJson }: CmdActivityJsonRspMsg): Row[] | null {
    const found = cmdActivityJson.find(table => table.jsonName === jsonName);
    return (found && Func.getJsonDataByStr<Row[]>(found.value)) ?? null;
  }

  /** Which reward of the summon banquet's ranking a place has, counted from 1; -1 for places without one. */
  getRankTypeIndex(place: number): number {
    const rows: readonly RankReward[] = this.jsonMap.get(rankTable) ?? [];
    return rows.findIndex(({ max }) => max >= place) + 1 || -1;
  }

  /** Orders that name an activity which is over would be lost. */
  private dropEndedTables(): void {
    for (const [name, { actId }] of this.jsonMap) {
      if (!DI.CacheMgr.getCmdActivitySimpleVO(actId)) this.jsonMap.delete(name);
    }
  }
}

/** The beginning and the end in seconds. */
function timesOf({ cmdActivityTime }: CmdActivitySimpleVO): [start: number, end: number] {
  return [cmdActivityTime?.startTime ?? 0, cmdActivityTime?.endTime ?? 0];
}
