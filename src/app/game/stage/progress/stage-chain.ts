import type { StageRow } from '#app/ref/rows/battle';
import { Log } from '#framework/log';

export interface ChainedStage {
  readonly ref: StageRow;
  /** Id of the next stage; -1 after the last one. */
  readonly nextStage: number;
  /** From 0. */
  readonly index: number;
}

/**
 * Sorts stages into the order in which they are fought. Each row names its previous stage; the order of the rows
 * doesn't matter.
 *
 * ```ts
 * const chain = new StageChain(DI.Ref.RefMgrstageRef_1.getRefAll());
 * chain.stages.get(stageId)?.nextStage;
 * ```
 */
export class StageChain {
  /** Stages by id. Those that can't be reached from the first stage are missing. */
  readonly stages: ReadonlyMap<number, ChainedStage>;
  private readonly ids: readonly number[];

  constructor(rows: readonly StageRow[]) {
    const ordered = inOrder(rows);
    this.ids = ordered.map(({ stageRefId }) => stageRefId);
    this.stages = new Map(
      ordered.map((ref, index) => [ref.stageRefId, { ref, nextStage: this.ids[index + 1] ?? -1, index }]),
    );
  }

  idAt(index: number): number | undefined {
    return this.ids[index];
  }
}

function inOrder(rows: readonly StageRow[]): StageRow[] {
  const followers = new Map<number | undefined, StageRow>();
  for (const row of rows) {
    if (followers.has(row.preStage)) {
      Log.instance.error(`stageRefId:${row.stageRefId} preStage重复，请检测配置`);
    } else {
      followers.set(row.preStage, row);
    }
  }
  const ordered = new Map<number, StageRow>();
  // Stop at a loop.
  for (
    let next = followers.get(0);
    next && !ordered.has(next.stageRefId);
    next = followers.get(next.stageRefId)
  ) {
    ordered.set(next.stageRefId, next);
  }
  return [...ordered.values()];
}
