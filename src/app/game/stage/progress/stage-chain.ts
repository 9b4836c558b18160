import type { StageRow } from '#app/ref/rows/battle';
import { Log } from '#framework/log';

export interface ChainedStage {
  readonly ref: StageRow;
  /** The id of the stage after it; −1 after the last one. */
  readonly nextStage: number;
  /** 0 for the first. */
  readonly index: number;
}

/**
 * Stages in the order in which they are fought. Each names the one before it; the order of the rows does not count.
 *
 * ```ts
 * const chain = new StageChain(DI.Ref.RefMgrstageRef_1.getRefAll());
 * chain.stages.get(stageId)?.nextStage;
 * ```
 */
export class StageChain {
  /** By their ids. Stages that no way leads to are not among them. */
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
  // A way that leads back ends there.
  for (
    let next = followers.get(0);
    next && !ordered.has(next.stageRefId);
    next = followers.get(next.stageRefId)
  ) {
    ordered.set(next.stageRefId, next);
  }
  return [...ordered.values()];
}
