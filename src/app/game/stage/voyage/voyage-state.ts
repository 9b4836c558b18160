import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdVoyageVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import type { Goods } from '#app/ref/row-shapes';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';

type VoyageRow = RefRow<'voyageTaskRef'>;

export interface Voyage {
  readonly ref: VoyageRow;
  readonly cmdVoyageVO: CmdVoyageVO;
}

/** Returns the player's voyages that have a row. */
export function knownVoyages(): Voyage[] {
  return DI.ModelMgr.ModelStage.getTlCmdVoyageVO().flatMap(cmdVoyageVO => {
    const ref = rowOf(cmdVoyageVO);
    return ref ? { ref, cmdVoyageVO } : [];
  });
}

function rowOf({ refId }: CmdVoyageVO): VoyageRow | undefined {
  const row = DI.Ref.RefMgrvoyageTaskRef.getRef('taskRefId', refId);
  if (!row) DI.ModelMgr.ModelStage.error(`voyageTaskRef 不存在taskRefId:${refId}`);
  return row;
}

/** Whether the voyage hasn't started yet. */
export function isNotStarted({ cmdVoyageVO }: Voyage): boolean {
  return cmdVoyageVO.state === TaskState.UnAccepted;
}

/** Whether the voyage is complete and its reward can be claimed. */
export function isComplete({ ref, cmdVoyageVO: { state, startTime } }: Voyage): boolean {
  return (
    state === TaskState.Achieved || (state === TaskState.Accepted && TimeUtil.nowSec() - startTime > ref.time)
  );
}

/** Returns the remaining seconds of a voyage. */
export function secondsLeft(voyage: Voyage): number {
  const { ref, cmdVoyageVO } = voyage;
  const left = cmdVoyageVO.startTime + ref.time - TimeUtil.nowSec();
  return isComplete(voyage) ? 0 : Math.min(Math.max(left, 0), ref.time);
}

/**
 * Sorts voyages for the list: complete ones, those not started, running ones; within each group by quality. Omits those
 * whose reward is claimed.
 */
export function voyagesInOrder(voyages: readonly Voyage[]): Voyage[] {
  const shown = voyages
    .filter(({ cmdVoyageVO }) => cmdVoyageVO.state !== TaskState.Finished)
    .sort(({ ref: a }, { ref: b }) => b.precious - a.precious || b.taskRefId - a.taskRefId);
  const groupOf = (voyage: Voyage) => (isComplete(voyage) ? 0 : isNotStarted(voyage) ? 1 : 2);
  return [0, 1, 2].flatMap(group => shown.filter(voyage => groupOf(voyage) === group));
}

/** Returns the price for completing a voyage with this many seconds left; `undefined` if that isn't possible. */
export function getPayCompleteCost(seconds: number): readonly Goods[] | undefined {
  const left = Math.floor(seconds);
  return DI.Ref.RefMgrvoyageTaskPayCompleteRef.getRefAll().find(({ remainTime }) => {
    const [low, high] = remainTime ? remainTime.split(',').map(Number) : [];
    return low <= left && left <= high;
  })?.cost;
}

/** Returns a message if the player can't afford a voyage. */
export function missingCost({ cost: [price] }: VoyageRow): string | undefined {
  const { ModelBag, ModelStage } = DI.ModelMgr;
  if (!price || ModelBag.getBagItemNum(price.refId) >= ModelStage.taskMeetLostNum(price.number)) {
    return undefined;
  }
  return StringUtil.format(FW.G_W('{0}不足，无法接取'), DI.Ref.getItemNameById(price.refId));
}
