import { modelOf } from '#app/base/model-of';
import { DI } from '#app/controller/di';
import type { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { RefRow } from '#app/ref/ref-rows';
import type { Condition } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { uncoverLatest } from '#app/utils/opened-screens';
import { checkEach, inDevelopment } from './conditions';
import { jumpTarget, type OpenFunction } from './jump-targets';
import { Manual } from './manual';

type FinishCondition = Pick<NonNullable<TaskRow['finishCondition']>, 'type' | 'condition' | 'target'>;

/**
 * Knows which functions are open to the player, and leads from one to another.
 *
 * ```ts
 * const { ModelTask } = DI.ModelMgr;
 * if (!ModelTask.checkOpen(eCARD_FUNCTION_TYPE.GONGFANG)) return; // the player has read why
 * if (await ModelTask.openFuncByJumpId(task.targetLocation)) this.unload();
 * ```
 */
export class ModelTask extends modelOf({ manual: Manual }) {
  declare static readonly instance: ModelTask;

  override readonly tables = ['functionOpenRef', 'getAwayRef'] as const;

  // ---- What is open

  /**
   * Whether all conditions hold, or in text mode what opens them.
   *
   * @param withTip - whether the player reads what is missing
   * @param textMode - gives the text of the last condition, also when it holds
   * @param emptyIfMet - in text mode, gives an empty text when all hold
   */
  checkConditions(
    conditions: readonly Condition[] | undefined,
    withTip?: boolean,
    textMode?: false,
    emptyIfMet?: boolean,
  ): boolean;
  checkConditions(
    conditions: readonly Condition[] | undefined,
    withTip: boolean,
    textMode: true,
    emptyIfMet?: boolean,
  ): string;
  checkConditions(
    conditions: readonly Condition[] = [],
    withTip = true,
    textMode = false,
    emptyIfMet = false,
  ): boolean | string {
    const checked = checkEach(conditions);
    const lastUnmet = checked.findLast(({ isMet }) => !isMet);
    const lockText = (textMode ? checked.at(-1) : lastUnmet)?.lockText ?? '';
    if (lastUnmet && withTip) DI.showTipFW(lockText);
    if (!textMode) return !lastUnmet;
    return emptyIfMet && !lastUnmet ? '' : lockText;
  }

  /** The same for the conditions that open a function. One that no table has is open. */
  checkOpen(
    functionId: eCARD_FUNCTION_TYPE,
    withTip?: boolean,
    textMode?: false,
    emptyIfMet?: boolean,
  ): boolean;
  checkOpen(functionId: eCARD_FUNCTION_TYPE, withTip: boolean, textMode: true, emptyIfMet?: boolean): string;
  checkOpen(
    functionId: eCARD_FUNCTION_TYPE,
    withTip = true,
    textMode = false,
    emptyIfMet = false,
  ): boolean | string {
    const needs = this.needsOf(DI.Ref.RefMgrfunctionOpenRef.getRef('refId', functionId));
    return this.checkConditions(needs, withTip, textMode as true, emptyIfMet);
  }

  /** The same for a function by its name, as the buildings of the city have it. */
  checkOpenByKey(name: string, withTip?: boolean, textMode?: false): boolean;
  checkOpenByKey(name: string, withTip: boolean, textMode: true): string;
  checkOpenByKey(name: string, withTip = true, textMode = false): boolean | string {
    const needs = this.needsOf(DI.Ref.RefMgrfunctionOpenRef.getRef('name', name));
    return this.checkConditions(needs, withTip, textMode as true);
  }

  /** Whether there is a feature behind a function: its `jumps.ts` names it. One that is not built yet stays closed. */
  isBuilt(functionId: number): boolean {
    return !!jumpTarget(functionId);
  }

  private needsOf(row: RefRow<'functionOpenRef'> | undefined): readonly Condition[] | undefined {
    return !row || this.isBuilt(row.refId) ? row?.openNeed : [inDevelopment];
  }

  // ---- Jumps

  /** Opens a function by the first way that leads into it. Gives whether it has opened. */
  async openFuncById(functionId: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<boolean> {
    const way = DI.Ref.RefMgrgetAwayRef.getRef('jumpClass', functionId);
    return this.openFuncByJumpId(way?.id, parameter);
  }

  /**
   * Goes a way of `getAwayRef`. Gives whether the function at its end has opened; if not, the player has read why.
   * What would hide it closes.
   *
   * @param parameter - for the function, such as the page that it begins with
   */
  async openFuncByJumpId(jumpId: number | undefined, parameter?: unknown): Promise<boolean> {
    const open = this.findTarget(jumpId);
    if (!open) return false;
    const opened = open({ id: jumpId!, parameter });
    const hasOpened = opened === undefined || !!(await opened);
    if (hasOpened) void uncoverLatest();
    return hasOpened;
  }

  /** Whether a way can be gone, for who has to clear it before. If not, the player has read why. */
  canJump(jumpId: number): boolean {
    return !!this.findTarget(jumpId);
  }

  private findTarget(jumpId: number | undefined): OpenFunction | undefined {
    const way = DI.Ref.RefMgrgetAwayRef.getRef('id', jumpId);
    if (way && !this.checkOpen(way.jumpClass)) return undefined;
    const open = way && jumpTarget(way.jumpClass);
    if (!open) DI.CtrlMgr.CtrlTip.showNotOpen();
    return open;
  }

  // ---- Tasks

  /** The number that stands beside a task's progress. For stages it is the place of the stage among all. */
  getTaskProByType({ type, condition, target }: FinishCondition): number {
    if (type !== 'finishTargetStageCount') return target;
    return (
      DI.Ref.RefMgrstageRef_1.getRefAll().findIndex(({ stageRefId }) => stageRefId === Number(condition)) + 1
    );
  }
}

declare module '#app/controller/model-mgr' {
  interface Models {
    ModelTask: ModelTask;
  }
}
