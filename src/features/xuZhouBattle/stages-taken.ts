import { DI } from '#app/controller/di';
import { TaskState } from '#app/enum/task';
import type { UIObject } from '#platform/ui/ui-object';

/** Shows the progress to the next reward for beaten stages, or to the last one when all are reached. */
export function showStagesTaken(label: UIObject): void {
  const { ModelTaskShow, ModelXuZhoubattle } = DI.ModelMgr;
  const known = ModelTaskShow.getTasksByType(ModelXuZhoubattle.TYPE);
  if (!known) return;
  const rows = DI.Ref.RefMgrtaskRef_26.getRefAll();
  const tasks = known.toSorted((one, other) => one.taskRefId - other.taskRefId);
  const next = tasks[tasks.findLastIndex(({ status }) => status >= TaskState.Achieved) + 1];
  const row = next && rows.find(({ taskRefId }) => taskRefId === next.taskRefId);
  const last = rows.at(-1)?.count ?? 0;
  label.text = row ? `${next.progress}/${row.count}` : `${last}/${last}`;
}
