/*
 * Shows the parts of the training in one list and, in another, the current step of each label in
 * the chosen part. Entering the tab, choosing a part, claiming a reward and the start of a day all
 * request the steps of the shown labels. The answer comes back as an event, is reduced to one step
 * for each label and replaces the list. The chosen part is the state that ties these together,
 * since it decides which labels are requested.
 */
import { GameTab, GameTabProxy } from '#app/base/game-tab';
import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import { RedDotType } from '#app/game/red-dot/red-dot-type';
import { watchBadges } from '#app/game/red-dot/show-badge';
import type { CmdAdvancedTargetLabelInfoRspMsg, CmdTaskVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { showTask } from '#app/widgets/tasks/show-task';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';

/** A part of the training. `modelRefId` 0 is the overview. */
type Part = RefRow<'advancedTargetModelRef'>;

/** Training page. Can be entered with the number of a part; 1 is the overview. */
export class TaskShowAdvancedTrain extends GameTabProxy<number | undefined> {
  override getUIClass = () => TabTaskShowAdvancedTrain;
  override getUrl = () => 'ui://任务/组件_任务_进阶历练';
}

class TabTaskShowAdvancedTrain extends GameTab<TaskShowAdvancedTrain> {
  override readonly tables = [
    'advancedTargetModelRef',
    'advancedTargetLabelRef',
    'advancedTargetTaskRef',
  ] as const;

  /**
   * Counts from 1, so the part itself is at `chooseModelNum - 1` in `parts`. It keeps its value
   * while the tab is left, and `enter` without a number returns to it.
   */
  private chooseModelNum = 1;
  private parts: readonly Part[] = [];

  override init(): void {
    const parts = DI.Ref.RefMgradvancedTargetModelRef.getRefAll();
    const labelRefId = parts.flatMap(part => part.labelRefId);
    // The overview goes first and holds the labels of all parts. With it in front, number 1 is the
    // overview and number 2 the first row of the table.
    this.parts = [{ modelRefId: 0, name: '总览', labelRefId }, ...parts];
    this.com.tm('list_model', List).initVirtualList(this, this.showPart, this.choosePart);
    this.com.tm('list_mid', List).initVirtualList(this, this.showStep);
  }

  override enter(part = this.chooseModelNum): void {
    this.chooseModelNum = part;
    this.listen(DI.DIEvent, DIEventType.TASK_SHOW_ADVANCED_INFO, this.showSteps);
    this.whenDayBegins(this.askForSteps, 2000);
    watchBadges(this, [RedDotType.RDTaskAdvanceTrailAll], this.showParts);
    this.askForSteps();
  }

  private get shownLabels(): readonly number[] {
    return this.parts[this.chooseModelNum - 1].labelRefId;
  }

  private askForSteps(): void {
    void DI.ModelMgr.ModelTaskAdvanceTrain.CmdAdvancedTargetLabelInfoReqMsg(this.shownLabels);
  }

  // ---- Parts

  private showParts(): void {
    this.com.tm('list_model', List).update(this.parts);
  }

  private showPart(index: number, item: Component, { name, modelRefId }: Part): void {
    const all = DI.ModelMgr.ModelRedDot.getRD(RedDotType.RDTaskAdvanceTrailAll);
    // The overview's id 0 is no key of a part, so it takes the badge of the whole training.
    const badge = modelRefId ? all?.getRDSubByKey(modelRefId) : all;
    item.setSelectedPage('选中', index + 1 === this.chooseModelNum);
    item.setSelectedPage('模块', name);
    item.setSelectedPage('红点', !!badge?.getIsActive());
  }

  private choosePart(index: number): void {
    this.chooseModelNum = index + 1;
    // Redraws the parts at once to move the selection mark. The steps follow when the server has
    // answered.
    this.showParts();
    this.askForSteps();
  }

  // ---- Current step of each label

  private showSteps({ taskVO }: CmdAdvancedTargetLabelInfoRspMsg): void {
    const steps = currentSteps(taskVO);
    const list = this.com.tm('list_mid', List);
    list.update(steps);
    // Claimable steps are sorted to the front, so looking at the first one is enough to know
    // whether there are any.
    if (steps[0]?.status === TaskState.Achieved) list.scrollToView(0, true);
  }

  private showStep(_index: number, com: Component, task: CmdTaskVO): void {
    const row = stepOf(task);
    const label = DI.Ref.RefMgradvancedTargetLabelRef.getRef('labelRefId', row.labelRefId);
    // Reads the labels when the button is used, so the reload fits the part that is chosen then.
    const claim = (taskRefId: number) =>
      void DI.ModelMgr.ModelTaskAdvanceTrain.CmdAdvancedTargetFinishTaskReqMsg(taskRefId, this.shownLabels);
    // The label's name takes the place of the step's name in the row. The step's own name goes to
    // `lb_desc` below.
    showTask(this, com, { task, row: { ...row, name: label?.typeName ?? '' } }, { anyLevel: true, claim });
    com.tm('lb_desc').text = row.name;
    com.grayed = task.status === TaskState.UnAccepted;
  }
}

/**
 * Expects a row for each step that the server sends. Without one, reading its fields would throw.
 */
const stepOf = ({ taskRefId }: CmdTaskVO): RefRow<'advancedTargetTaskRef'> =>
  DI.Ref.RefMgradvancedTargetTaskRef.getRef('advancedTargetTaskRefId', taskRefId)!;

/** Returns each label's first unclaimed step, or else its last one. Claimable steps come first. */
function currentSteps(tasks: readonly CmdTaskVO[]): CmdTaskVO[] {
  // Holds one step for each label and replaces it only while it is claimed. If a label's steps
  // arrive as finished, finished, achieved, unaccepted, the third stays. If all are finished, the
  // last one does. This relies on the server sending a label's steps in their order.
  const steps = new Map<number, CmdTaskVO>();
  for (const task of tasks) {
    const { labelRefId } = stepOf(task);
    const reached = steps.get(labelRefId);
    if (!reached || reached.status === TaskState.Finished) steps.set(labelRefId, task);
  }
  // The order by id has to come first: sorting by state keeps it among steps of the same state.
  const sorted = [...steps.values()].sort((a, b) => a.taskRefId - b.taskRefId);
  DI.ModelMgr.ModelTaskShow.sortTask(sorted);
  return sorted;
}
