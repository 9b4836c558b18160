import { DI } from '#app/controller/di';
import { DIEventType } from '#app/controller/di-event-type';
import { TaskState } from '#app/enum/task';
import type { CmdActivityTypeEnum } from '#app/generated/enums';
import type { CmdTaskVO } from '#app/generated/messages';
import type { Goods } from '#app/ref/row-shapes';
import type { TaskRow } from '#app/ref/rows/task';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { TimeUtil } from '#app/utils/time-util';
import { FW } from '#framework/fw';
import { StringUtil } from '#framework/string-util';
import type { AnyView } from '#framework/ui/ui-base';
import type { List } from '#platform/ui/list';
import type { UIObject } from '#platform/ui/ui-object';
import { showTask, type TaskLook } from '../tasks/show-task';
import { whenOffersChange } from './show-packs';

/** A task of an event. With `day`, it only exists on that day, from 1. */
type EventTask = TaskRow & { day?: number; banner?: string };

/** A reward for the player's total payments in the event. `number` is 10 for each yuan. */
interface EventTier {
  refId: number;
  title?: string;
  number: number;
  reward: Goods[];
}

type Shown = Parameters<typeof showTask>[2];

interface EventTaskLook extends TaskLook {
  /** Shows the picture of the first task. */
  banner?: UIObject;
}

interface EventTierLook extends TaskLook {
  /** Called with the player's total payments, 10 for each yuan. */
  onPaid?: (paid: number) => void;
}

/** Order of the list: claimable rewards first, claimed ones last. */
const order = [TaskState.Achieved, TaskState.Accepted, TaskState.UnAccepted, TaskState.Finished];

/** Whether a task counts payments. */
const countsMoney = (type: unknown): boolean => type === 'recharge' || type === 'rechargeRMB';

/**
 * Shows the tasks in a table of the running event, until the screen or tab closes. Call it in `enter`.
 *
 * ```ts
 * showEventTasks(this, this.com.tm('list', List), CmdActivityTypeEnum.newYear, 'newYearTaskLoginRef');
 * ```
 */
export function showEventTasks(
  view: AnyView,
  list: List,
  type: CmdActivityTypeEnum,
  jsonName: string,
  { banner, ...look }: EventTaskLook = {},
): void {
  const { ModelAct } = DI.ModelMgr;
  const actId = () => ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  const claim = (refId: number) => void ModelAct.cmdActivityTaskTakeRewardReqMsg(actId(), jsonName, refId);
  const load = async () => {
    const rows = await ModelAct.tableOf<EventTask>(type, jsonName);
    const answer = rows && (await ModelAct.cmdActivityTaskInfoReqMsg(rows.actId, jsonName));
    if (!answer || !view.isValid) return;
    const today = dayOfEvent(type);
    const current = rows
      .filter(({ day = today }) => day === today)
      .toSorted(({ sort: a = 0 }, { sort: b = 0 }) => a - b);
    update(
      list,
      current.map(row => taskOf(row, answer.task)),
    );
    const [first] = list.getItemDatas<Shown>();
    if (banner && first) banner.icon = (first.row as EventTask).banner ?? '';
  };
  list.initVirtualList(view, (_index, com, shown: Shown) => showTask(view, com, shown, { claim, ...look }));
  view.listen(DI.DIEvent, DIEventType.BACK_SERVER_GET_ACT_TASK, ({ task, reward }) => {
    const isOurs = ModelAct.jsonMap.get(jsonName)?.some(row => row.taskRefId === task[0]?.taskRefId);
    if (!isOurs) return;
    DI.CtrlMgr.CtrlTip.showRewardGet(reward.tlCmdGoods);
    void load();
  });
  whenOffersChange(view, () => void load());
  void load();
}

/**
 * Shows the rewards for payments during the running event, until the screen or tab closes. Call it in `enter`.
 *
 * @returns a function that reloads the list
 */
export function showEventTiers(
  view: AnyView,
  list: List,
  type: CmdActivityTypeEnum,
  jsonName: string,
  { onPaid, ...look }: EventTierLook = {},
): () => void {
  const { ModelAct } = DI.ModelMgr;
  const actId = () => ModelAct.jsonMap.get(jsonName)?.actId ?? '';
  const claim = (refId: number) =>
    void ModelAct.cmdActivityRechargeAccumTakeRewardReqMsg(actId(), jsonName, refId);
  const load = async () => {
    const rows = await ModelAct.tableOf<EventTier>(type, jsonName);
    const answer = rows && (await ModelAct.cmdActivityRechargeAccumInfoReqMsg(rows.actId, jsonName));
    if (!answer || !view.isValid) return;
    onPaid?.(answer.info.number);
    const taken = answer.info.items.map(({ refId }) => refId);
    update(
      list,
      rows.map(row => tierOf(row, answer.info.number, taken.includes(row.refId))),
    );
  };
  const go = () => {
    view.unload();
    DI.CtrlMgr.CtrlVip.openVip(1);
  };
  list.initVirtualList(view, (_index, com, shown: Shown) =>
    showTask(view, com, shown, { claim, go, ...look }),
  );
  const reload = () => void load();
  whenOffersChange(view, reload);
  reload();
  return reload;
}

/** Returns the current day of the running event, from 1. */
function dayOfEvent(type: CmdActivityTypeEnum): number {
  const { startTime = 0 } = DI.ModelMgr.ModelAct.getCmdActivitySimpleVO(type)?.cmdActivityTime ?? {};
  return (TimeUtil.getNowDayZero(TimeUtil.now()) - TimeUtil.getNowDayZero(startTime * 1000)) / 86_400_000 + 1;
}

function update(list: List, shown: readonly Shown[]): void {
  const place = ({ task }: Shown) => order.indexOf(task.status);
  list.update(shown.toSorted((a, b) => place(a) - place(b)));
}

/** Converts payments into yuan. */
function taskOf(row: EventTask, records: readonly CmdTaskVO[]): Shown {
  const { taskRefId, finishCondition } = row;
  const record = records.find(task => task.taskRefId === taskRefId);
  const { status = TaskState.Accepted } = record ?? {};
  const isReached = status === TaskState.Achieved || status === TaskState.Finished;
  const progress = (isReached ? finishCondition?.target : record?.progress) ?? 0;
  if (!countsMoney(finishCondition?.type)) return { task: { taskRefId, status, progress }, row };
  const target = GameConsts.changeGold(finishCondition?.target ?? 0);
  return {
    task: { taskRefId, status, progress: GameConsts.changeGold(Number(progress)) },
    row: { ...row, finishCondition: { target } },
  };
}

function tierOf({ refId, title, number, reward }: EventTier, paid: number, isTaken: boolean): Shown {
  const reached = paid >= number ? TaskState.Achieved : TaskState.Accepted;
  const target = GameConsts.changeGold(number);
  return {
    task: {
      taskRefId: refId,
      status: isTaken ? TaskState.Finished : reached,
      progress: GameConsts.changeGold(paid),
    },
    row: {
      name: title ?? StringUtil.format(FW.G_W('累计充值{0}元'), target),
      reward,
      finishCondition: { target },
    },
  };
}
