import { DI } from '#app/controller/di';
import type { RefRow } from '#app/ref/ref-rows';

/** `type` of recipes for divine weapons. */
const weaponType = 8;

export function weaponRecipes(): RefRow<'composeRef'>[] {
  return DI.Ref.RefMgrcomposeRef.getTlRef('type', weaponType);
}
