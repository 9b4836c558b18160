/*
 * Lists the chapters, shows the details of the selected one and claims its reward. All of it hangs
 * on `selected`: `autoSelect` chooses it on opening and after a claim, a tap changes it, and the
 * arrow in the list, the details and the claim read it. Progress comes from the player's stage,
 * but the state of a reward comes from the tasks in `ModelStage`. Those tasks must be loaded
 * before the screen opens, or no chapter appears claimable.
 */
import { GameLayer, GameLayerProxy } from '#app/base/game-layer';
import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { TaskRow } from '#app/ref/rows/task';
import { ViewGoods } from '#app/widgets/goods/view-goods';
import { LayerOrder } from '#framework/ui/layer-order';
import type { Component } from '#platform/ui/component';
import { Label } from '#platform/ui/label';
import { List } from '#platform/ui/list';

/** Screen with all chapters and the reward of each. */
export class StageChapter extends GameLayerProxy {
  override getUIClass = () => PanelStageChapter;
  override getUrl = () => 'ui://征战/组件_征战_征战章节';
  override getSortOrder = () => LayerOrder.EjectLevelP;
}

/** Number of chapters in the list beyond those that the player has won, and how many of them can be selected. */
const shownAhead = 3;
/**
 * With 5 chapters won, the list shows 8 and a tap is accepted up to index 6, the seventh chapter.
 * The eighth is visible but refuses with a tip.
 */
const openAhead = 2;

const rewardPages: Partial<Record<TaskState, string>> = {
  [TaskState.Achieved]: '可领取',
  [TaskState.Finished]: '已领取',
};

/**
 * The target is the id of the stage that completes the chapter. A row without `finishCondition`
 * gives NaN, for which every comparison is false.
 */
const stageOf = ({ finishCondition }: TaskRow): number => Number(finishCondition?.target);

const stateOf = ({ taskRefId }: TaskRow): TaskState | undefined =>
  DI.ModelMgr.ModelStage.getCmdTaskVOByRefId(taskRefId)?.status;

class PanelStageChapter extends GameLayer<StageChapter> {
  override readonly tables = ['taskRef_10'] as const;

  private list!: List;
  private selected!: TaskRow;

  override init(): void {
    this.list = this.com.tm('list_node', List);
    this.list.init(this, this.renderNodeListItem, this.onClickNodeItem);
    this.com.tm('按钮_空').setClick(this.onBtnGet, this);
    this.updateViewNodeList();
  }

  private get chapters(): readonly TaskRow[] {
    return DI.Ref.RefMgrtaskRef_10.getRefAll();
  }

  /** Number of chapters that the player has won. */
  private get passed(): number {
    const highest = DI.ModelMgr.ModelStage.getCurrentStageRefId() ?? 0;
    // Relies on the chapters being sorted by stage. With targets 10, 20 and 30 and a highest stage
    // of 25, the first target ahead is at index 2, so 2 chapters are won. If none lies ahead, all
    // are.
    const next = this.chapters.findIndex(chapter => highest < stageOf(chapter));
    return next === -1 ? this.chapters.length : next;
  }

  private updateViewNodeList(): void {
    const selected = this.autoSelect();
    if (!selected) return;
    // Must be set before the list is updated, because `renderNodeListItem` compares each chapter
    // with it to place the arrow.
    this.selected = selected;
    this.list.update(this.chapters.slice(0, this.passed + shownAhead));
    this.list.scrollToView(this.chapters.indexOf(selected));
    this.updateUiInfos();
  }

  /** Returns the first chapter with a claimable reward, or the last one whose reward is claimed. */
  private autoSelect(): TaskRow | undefined {
    const waiting = this.chapters.find(chapter => stateOf(chapter) === TaskState.Achieved);
    const taken = this.chapters.filter(chapter => stateOf(chapter) === TaskState.Finished);
    // The count works as an index as long as claimed chapters stand together at the start: 3
    // claimed give index 2. `Math.max` keeps the index at 0 when none is claimed.
    return waiting ?? this.chapters[Math.max(taken.length - 1, 0)];
  }

  private renderNodeListItem(index: number, node: Component, chapter: TaskRow): void {
    const isLit = (DI.ModelMgr.ModelStage.getCurrentStageRefId() ?? 0) > stageOf(chapter);
    node.tm('text_name').text = chapter.name;
    node.tm('text_number').text = String(index + 1);
    node.setSelectedPage('亮', isLit);
    node.setSelectedPage('箭头', chapter === this.selected);
    node.setSelectedPage('红点', stateOf(chapter) === TaskState.Achieved);
  }

  private onClickNodeItem(index: number, _node: Component, chapter: TaskRow): void {
    DI.CtrlMgr.CtrlAudio.playSound('sound_ui_click');
    if (chapter === this.selected) return;
    if (index >= this.passed + openAhead) {
      DI.showTipFW('通过更多出征关卡解锁');
      return;
    }
    this.selected = chapter;
    // The rows stay the same and only the arrow moves, so a redraw is enough.
    this.list.refreshVirtualList();
    this.updateUiInfos();
  }

  private updateUiInfos(): void {
    const { com, selected } = this;
    const state = stateOf(selected);
    const words = com.tm('com');
    // The page goes to 0 here and to 1 at the end, so each call really changes it. From the second
    // call on, setting 1 alone would change nothing.
    words.setSelectedIndex('状态', 0);
    com.tm('text_title').text = selected.name;
    words.tm('text_desc').text = selected.desc ?? '';
    // Section name and scenery both come from the stage that completes the chapter.
    const stage = DI.Ref.getStageRefByRefId(stageOf(selected));
    this.showLand(stage?.rollScene);
    com
      .tm('text_rewardTips', Label)
      .setVar('section', stage?.stageName ?? '')
      .flushVars();
    const reward = com.tm('com_item', ViewGoods);
    reward.updateByCmdGoods(selected.reward[0]);
    reward.showTips = true;
    reward.setGet(state === TaskState.Finished);
    reward.setRedPoint(state === TaskState.Achieved);
    com.setSelectedPage('奖励', (state && rewardPages[state]) ?? '未达成');
    com.tm('按钮_空').setSelectedPage('红点', '有');
    words.setSelectedIndex('状态', 1);
  }

  /** Shows the scenery of the chapter in four layers: sky, mountains, trees and road. */
  private showLand(scene: number | undefined): void {
    const [layer = ''] = DI.Ref.RefMgrscenceRef.getRef('id', scene)?.url ?? [];
    for (const number of [1, 2, 3, 4]) {
      // One url serves all four layers, as only its final digit is replaced: `land_31` becomes
      // `land_31` to `land_34`. A url without a final digit would give four equal layers.
      this.com.tm(`img_land${number}`).icon = layer.replace(/\d$/, String(number));
    }
  }

  private async onBtnGet(): Promise<void> {
    const answer = await DI.ModelMgr.ModelStage.requestCmdTaskTakeReward(this.selected.taskRefId);
    // A successful claim selects anew, which moves on to the next claimable chapter if there is
    // one.
    if (answer && this.isValid) this.updateViewNodeList();
  }
}
