import { DI } from '#app/controller/di';
import { ResourceMgr } from '#engine/resource-mgr';

/** The picture of a kind of city in the colours of the camp that holds it. */
export function cityIcon(type: number, camp: number): string {
  const icon = DI.Ref.RefMgrcityTypeRef.getRef('refId', type)?.icon;
  return icon ? ResourceMgr.handlePath(`${icon}-${camp}`) : '';
}
