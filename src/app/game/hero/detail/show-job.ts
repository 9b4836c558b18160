import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { UIObject } from '#platform/ui/ui-object';

/** The description of a class begins with its name. */
const nameLength = 2;

/** Shows a hero's class by its sign and its name; nothing without one. */
export function showJob(sign: UIObject, label: UIObject, type: number | undefined): void {
  const { icon = '', desc = '' } = DI.Ref.RefMgrmonsterJobRef.getRef('type', type) ?? {};
  sign.icon = ResourceMgr.handlePath(icon);
  label.text = FW.G_W(desc).slice(0, nameLength);
}
