/*
 * Keeps the server's answer about the pass and derives the levels, the offer and the sorted task
 * list from it and the tables. reqRiseOfHeroInfo stores the answer, loads the tasks and then sends
 * the event on which the screens redraw. The task records themselves stay in ModelTaskShow, and
 * recordsOf fetches them when they are missing.
 */
import { ModelBehavior } from '#app/base/model-behavior';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import type { CmdRiseOfHeroInfoRspMsg, CmdTaskVO } from '#app/generated/messages';
import { RequestRiseOfHeroInfo } from '#app/generated/requests';
import type { RefRow } from '#app/ref/ref-rows';
import { type RiseTask, type RiseTasks, riseTasks } from './rise-tasks';

declare module '#app/controller/di-event-center' {
  interface DIEventPayloads {
    /** The pass has been loaded. */
    [DIEventType.QXJQ_UPAE_INFO]: [];
  }
}

/** Task states in the order of the list. */
const order = [TaskState.Achieved, TaskState.Accepted, TaskState.UnAccepted, TaskState.Finished];

/**
 * Season pass: the season, the player's level, and whether he has bought the premium rewards.
 *
 * ```ts
 * this.listen(DI.DIEvent, DIEventType.QXJQ_UPAE_INFO, this.show);
 * void DI.ModelMgr.ModelQXJQ.reqRiseOfHeroInfo();
 * ```
 */
export class ModelQXJQ extends ModelBehavior {
  declare static readonly instance: ModelQXJQ;

  /** `undefined` until loaded. */
  cmdData: CmdRiseOfHeroInfoRspMsg | undefined;

  override async exit(): Promise<void> {
    await super.exit();
    // Levels and offer are derived from this field, so clearing it drops the old season from them
    // as well.
    this.cmdData = undefined;
  }

  /** Levels of the season with their rewards. */
  get levelRefLst(): RefRow<'taskRiseOfHeroRewardRef'>[] {
    const { RefMgrriseOfHeroRef, RefMgrtaskRiseOfHeroRewardRef } = DI.Ref;
    const season = RefMgrriseOfHeroRef.getRef('refId', this.cmdData?.round);
    // The position in this list stands for the level, so the order of rewardIds matters. An id
    // without a row is left out, and the levels after it move up by one.
    return (season?.rewardIds ?? []).flatMap(id => RefMgrtaskRiseOfHeroRewardRef.getRef('id', id) ?? []);
  }

  /** Id of the offer that unlocks the season's premium rewards; -1 if there is none. */
  get rechargeTypeId(): number {
    return DI.Ref.RefMgrrechargeTypeRef_1701.getRef('round', this.cmdData?.round)?.refId ?? -1;
  }

  async reqRiseOfHeroInfo(): Promise<void> {
    const answer = await DI.Net.send(new RequestRiseOfHeroInfo());
    // Without an answer the earlier data stays and no event is sent.
    if (!answer) return;
    this.cmdData = answer;
    // The tasks are awaited before the event, so listeners find the pass and its tasks renewed
    // together.
    await DI.ModelMgr.ModelTaskShow.CmdTaskListReqMsg(riseTasks);
    DI.DIEvent.dispatchEvent(DIEventType.QXJQ_UPAE_INFO);
  }

  // ---- Unclaimed rewards

  async getRiseRed(): Promise<boolean> {
    return DI.ModelMgr.ModelRedDot.getIsActive([RedDotType.RDQXJQ]);
  }

  async getTaskRedByType(kind: RiseTasks): Promise<boolean> {
    const tasks = await this.recordsOf(kind);
    return tasks.some(({ status }) => status === TaskState.Achieved);
  }

  async getTaskInfoByType(kind: RiseTasks): Promise<RiseTask[]> {
    const [records, rows] = [
      await this.recordsOf(kind),
      await DI.Ref[`RefMgrtaskRef_${kind}`].getRefAllAsync(),
    ];
    // A task without a record counts as accepted. A state that is not in the order gets -1 and
    // would come first.
    const place = ({ cmd }: RiseTask) => order.indexOf(cmd?.status ?? TaskState.Accepted);
    // Tasks that are finished, without a record and achieved have places 3, 1 and 0, so the
    // achieved one comes first and the finished one last. The sort is stable, so tasks with equal
    // places keep the order of the table.
    return rows
      .map((ref): RiseTask => ({ ref, cmd: records.find(({ taskRefId }) => taskRefId === ref.taskRefId) }))
      .sort((a, b) => place(a) - place(b));
  }

  private async recordsOf(kind: RiseTasks): Promise<readonly CmdTaskVO[]> {
    const { ModelTaskShow } = DI.ModelMgr;
    // Asks for all three groups at once, and only if this one is not there yet. If the request
    // fails, the caller gets an empty list.
    if (!ModelTaskShow.getTasksByType(kind)) await ModelTaskShow.CmdTaskListReqMsg(riseTasks);
    return ModelTaskShow.getTasksByType(kind) ?? [];
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelQXJQ: ModelQXJQ;
  }
}
