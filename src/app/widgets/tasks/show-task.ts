import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import { type Amount, BigNum } from '#libutil/big-num';
import type { Component } from '#platform/ui/component';
import { List } from '#platform/ui/list';
import { ProgressBar } from '#platform/ui/progress-bar';
import { fillCell, showGoods } from '../goods/show-goods';

/** Columns that all task tables share. */
interface TaskConfig {
  name: string;
  desc?: string;
  reward: Goods[];
  finishCondition?: TaskRow['finishCondition'];
  targetLocation?: number;
  playerLevel?: number;
}

interface ShownTask {
  task: Pick<CmdTaskVO, 'taskRefId' | 'status' | 'progress'>;
  row: TaskConfig;
}

export interface TaskLook {
  /** Formats the progress. Default: "3/10". */
  progress?: (done: string, target: string) => string;
  /** Appends the progress to the title: "登录3天(1/3)". For designs without a label for it. */
  isProgressInTitle?: true;
  /** Shown on a tap on the go button of a task without a target screen. Default: such tasks have no go button. */
  hint?: string;
  /** Called by the go button of tasks without a target screen. */
  go?: () => void;
  /** Whether the go button ignores the level that the task requires. */
  anyLevel?: boolean;
  /** Claims the reward. Default: through `ModelTaskShow`. */
  claim?: (taskRefId: number) => void;
  /** Fills further parts of the design. */
  more?: (com: Component, task: ShownTask['task']) => void;
}

/** Names of a task's parts in the designs. */
const names = {
  title: ['lb_title', 'lb_desc', 'lb_task', 'text_title', 'title'],
  progress: ['lb_progress', 'lb_time', 'lb_num', 'lb_pro', 'text_progress', 'count', 'lb_recharge'],
  bar: ['progress', 'progress_task'],
  goods: ['list_prop', 'list_reward', 'list_item', 'list', 'item'],
  claim: ['btn_reward', 'btn_get', 'btn_select', 'btn_receive', 'btn_task'],
  go: ['btn_goto', 'btn_go', 'btn_not_get', 'btn_cannot_get'],
};

/**
 * Fills the row of a task: its title, progress and rewards, a button that claims them and one that opens the task's
 * screen. To show a whole list of `ModelTaskShow`, use `showTasks`.
 */
export function showTask(view: AnyView, com: Component, { task, row }: ShownTask, look: TaskLook = {}): void {
  const { hint, go, anyLevel, isProgressInTitle, claim = claimReward } = look;
  const { progress = (done, target) => `${done}/${target}` } = look;
  const { taskRefId, status } = task;
  const target = row.finishCondition?.target ?? 0;
  const child = (part: keyof typeof names) => names[part].map(name => com.find(name)).find(Boolean);

  const title = FW.G_W(row.desc || row.name);
  const reached = progress(...numbersOf(task.progress, row));
  child('title')!.text = isProgressInTitle ? `${title}(${reached})` : title;
  const numbers = child('progress');
  if (numbers) numbers.text = reached;
  const bar = child('bar');
  if (bar instanceof ProgressBar) bar.value = (Number(task.progress) / target) * 100;
  const goods = child('goods');
  if (goods instanceof List) showGoods(goods, row.reward);
  else if (row.reward[0]) fillCell(goods ?? com.tm('com_icon'), row.reward[0]);

  const claimButton = child('claim') as Component;
  claimButton.text = FW.G_W(status === TaskState.Finished ? '已领取' : '领取');
  claimButton.enabled = status !== TaskState.Finished;
  claimButton.setClick(() => claim(taskRefId));
  const goButton = child('go');
  if (goButton) {
    goButton.visible = !!row.targetLocation || !!hint || !!go;
    const goElsewhere = go ?? (() => DI.showTipFW(hint!));
    goButton.setClick(() => (row.targetLocation ? void goTo(view, row, anyLevel) : goElsewhere()));
  }

  const state = com.controllers.get('状态') ?? com.controllers.get('type');
  state?.setSelectedPage(statesOf(status).find(page => state.hasPage(page)) ?? '');
  setPages(com, {
    完成: status >= TaskState.Achieved,
    显示前往: !!row.targetLocation,
    进度: !!target,
  });
  for (const part of [com, claimButton]) setPages(part, { 红点: status === TaskState.Achieved });
  look.more?.(com, task);
}

/** Returns progress and target as texts. Payments are in yuan; a target stage is the number of stages up to it. */
function numbersOf(progress: Amount, { finishCondition }: TaskConfig): [done: string, target: string] {
  const { ModelAct, ModelStage, ModelTask } = DI.ModelMgr;
  const { type, target = 0 } = finishCondition ?? {};
  if (finishCondition && type === 'finishTargetStageCount') {
    const stages = ModelTask.getTaskProByType(finishCondition);
    return [String(Math.min(ModelStage.getStageById(), stages)), String(stages)];
  }
  if (type === 'recharge' || type === 'rechargeRMB') {
    return [String(Number(progress) / ModelAct.vipExpRate), String(target / ModelAct.vipExpRate)];
  }
  return [BigNum.shortNumNew(progress), BigNum.shortNumNew(target)];
}

/** Names of a task's state in the designs, by preference. */
function statesOf(status: TaskState): readonly string[] {
  if (status === TaskState.Finished) return ['已领取', '已完成', '2'];
  return status === TaskState.Achieved ? ['可领取', '可领', '1'] : ['不可领取', '不可领', '未完成', '0'];
}

/** Sets those controllers that the design has. */
function setPages({ controllers }: Component, pages: Readonly<Record<string, boolean>>): void {
  for (const [name, page] of Object.entries(pages)) controllers.get(name)?.setSelectedPage(page);
}

function claimReward(taskRefId: number): void {
  void DI.ModelMgr.ModelTaskShow.CmdTaskTakeRewardReqMsg(taskRefId);
}

/** Opens the screen where the task is done, and closes the current one. */
async function goTo(
  view: AnyView,
  { playerLevel = 0, targetLocation }: TaskConfig,
  anyLevel = false,
): Promise<void> {
  if (!anyLevel && playerLevel > DI.CacheMgr.getCmdPlayer()!.level) {
    DI.showTip(StringUtil.format(FW.G_W('角色{0}级开启'), playerLevel));
    return;
  }
  const { proxy } = view.parent ?? view;
  const { loadCount: countBefore } = proxy;
  const hasOpened = await DI.ModelMgr.ModelTask.openFuncByJumpId(targetLocation);
  // Opening a screen may have closed this one already.
  if (!hasOpened || !view.isValid || !proxy.isLoad) return;
  proxy.unload();
  // The task leads to this same screen: reopen it.
  if (proxy.loadCount > countBefore) proxy.load(proxy.initParams);
}
