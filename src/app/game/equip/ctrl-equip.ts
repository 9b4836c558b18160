import { DI } from '#app/controller/di';
import { placeholder } from '#app/controller/placeholder';

interface EquipInfoParams {
  equip: { equipmentRefId: number };
  /** What can be done with it: 2 for a piece in the bag, 3 for one that is only shown. */
  state: number;
  num?: number;
}

/** Until equipment has screens of its own, the tips tell what a piece is. */
export const CtrlEquip = {
  __cname: 'CtrlEquip',
  instance: placeholder({
    EquipInfo: {
      load({ equip }: EquipInfoParams): void {
        DI.CtrlMgr.CtrlBag.showItmeTipsByState({ resId: equip.equipmentRefId }, '简略');
      },
    },
  }),
};

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlEquip: typeof CtrlEquip.instance;
  }
}
