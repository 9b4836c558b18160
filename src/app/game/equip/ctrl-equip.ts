import { CtrlBehavior } from '#app/base/ctrl-behavior';
import type { Equip } from './equip';
import { EquipComposeRecord } from './equip-compose-record';
import { EquipInfo } from './equip-info';
import { EquipOneComposeDialog } from './equip-one-compose-dialog';
import { EquipPutOnDown } from './equip-put-on-down';
import { EquipUpgrade } from './equip-upgrade';

/**
 * Controller of the equipment screens.
 *
 * ```ts
 * const { CtrlEquip } = DI.CtrlMgr;
 * CtrlEquip.EquipInfo.load({ equip: Equip.preview(refId), state: EquipInfoState.onlyShown });
 * CtrlEquip.EquipPutOnDown.load({ monsterUniqueId, equipType: CmdEquipmentType.Weapon });
 * ```
 */
export class CtrlEquip extends CtrlBehavior {
  declare static readonly instance: CtrlEquip;

  readonly EquipInfo = this.createUI(EquipInfo);
  readonly EquipPutOnDown = this.createUI(EquipPutOnDown);
  readonly EquipComposeRecord = this.createUI(EquipComposeRecord);
  readonly EquipOneComposeDialog = this.createUI(EquipOneComposeDialog);
  private readonly upgrade = this.createUI(EquipUpgrade);

  /** Opens the popup that raises a piece's stars, or changes the suit of a piece with all stars. */
  openLayerEquipUpgrade(equip: Equip): void {
    this.upgrade.load(equip);
  }
}

declare module '#app/controller/ctrl-mgr' {
  interface Controllers {
    CtrlEquip: CtrlEquip;
  }
}
