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
 * Checks which functions are unlocked, and jumps to them.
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

  // ---- Unlocking

  /**
   * Returns whether all conditions are met or, in text mode, the text for what is missing.
   *
   * @param withTip - whether to show the player what is missing
   * @param textMode - returns the text of the last condition, even if it is met
   * @param emptyIfMet - in text mode, returns an empty text if all conditions are met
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

  /** Checks whether a function is unlocked, see `checkConditions`. Functions without a row are unlocked. */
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

  /** Checks a function by its name, which the city's buildings use. */
  checkOpenByKey(name: string, withTip?: boolean, textMode?: false): boolean;
  checkOpenByKey(name: string, withTip: boolean, textMode: true): string;
  checkOpenByKey(name: string, withTip = true, textMode = false): boolean | string {
    const needs = this.needsOf(DI.Ref.RefMgrfunctionOpenRef.getRef('name', name));
    return this.checkConditions(needs, withTip, textMode as true);
  }

  /** Whether a feature implements the function: see `JumpTargets`. Others stay locked. */
  isBuilt(functionId: number): boolean {
    return !!jumpTarget(functionId);
  }

  private needsOf(row: RefRow<'functionOpenRef'> | undefined): readonly Condition[] | undefined {
    return !row || this.isBuilt(row.refId) ? row?.openNeed : [inDevelopment];
  }

  // ---- Jumps

  /** Jumps to a function. Returns whether it has opened. */
  async openFuncById(functionId: eCARD_FUNCTION_TYPE, parameter?: unknown): Promise<boolean> {
    const way = DI.Ref.RefMgrgetAwayRef.getRef('jumpClass', functionId);
    return this.openFuncByJumpId(way?.id, parameter);
  }

  /**
   * Jumps by a row of `getAwayRef`. Returns whether the function has opened; otherwise the player has seen why not.
   * Closes dialogs that would cover it.
   *
   * @param parameter - passed to the function, for example the page to show
   */
  async openFuncByJumpId(jumpId: number | undefined, parameter?: unknown): Promise<boolean> {
    const open = this.findTarget(jumpId);
    if (!open) return false;
    const opened = open({ id: jumpId!, parameter });
    const hasOpened = opened === undefined || !!(await opened);
    if (hasOpened) void uncoverLatest();
    return hasOpened;
  }

  /** Whether a jump is possible, for callers that must close something first. Otherwise the player has seen why not. */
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

  /** Returns the target that is shown beside a task's progress. For a target stage it is the stage's number. */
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
