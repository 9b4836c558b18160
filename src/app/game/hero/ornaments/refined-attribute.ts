import { DI } from '#app/controller/di';
import { GameConsts } from '#app/utils/attributes/game-consts';
import { FW } from '#framework/fw';

/** A refined attribute for display. */
export interface RefinedAttribute {
  name: string;
  value: string;
  icon: string;
  /** Share of the maximum value, from 0 to 1. */
  share: number;
}

/**
 * Returns an attribute after a number of refinings.
 *
 * @param refId - a row of `decorationRefineRef`
 */
export function refinedAttribute(refId: number, times: number): RefinedAttribute {
  const { baseAttribute, limitValue, incAttribute } = DI.Ref.RefMgrdecorationRefineRef.getRef(
    'refId',
    refId,
  )!;
  const [{ type, incValue = 0, addValue = 0 }] = baseAttribute;
  const [{ incValue: mostInc = 0, addValue: mostAdd = 0 }] = limitValue;
  const growth = Math.floor(incAttribute * times);
  const effect = {
    type,
    incValue: incValue && Math.min(incValue + growth, mostInc),
    addValue: addValue && Math.min(addValue + growth, mostAdd),
  };
  const name = DI.Ref.RefMgrattributeRef.getRef('refId', type)?.simpleName ?? '';
  return {
    name: FW.G_W(name),
    value: GameConsts.getAttrValue(effect, 2, true),
    icon: GameConsts.getAttrIcon(type),
    share: incValue ? effect.incValue / mostInc : effect.addValue / mostAdd,
  };
}
