import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';

/** Returns the picture of a city type in the colours of a camp. */
export function cityIcon(type: number, camp: number): string {
  const icon = DI.Ref.RefMgrcityTypeRef.getRef('refId', type)?.icon;
  return icon ? ResourceMgr.handlePath(`${icon}-${camp}`) : '';
}
