import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';
import { FW } from '#framework/fw';
import type { UIObject } from '#platform/ui/ui-object';

/** The description of a class starts with its name of this length. */
const nameLength = 2;

/** Shows the icon and the name of a hero's class. Both are empty if the type is unknown. */
export function showJob(sign: UIObject, label: UIObject, type: number | undefined): void {
  const { icon = '', desc = '' } = DI.Ref.RefMgrmonsterJobRef.getRef('type', type) ?? {};
  sign.icon = ResourceMgr.handlePath(icon);
  label.text = FW.G_W(desc).slice(0, nameLength);
}
