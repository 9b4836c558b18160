/*
 * Registers the smithy's screens and the calls that open them as additions to `CtrlHero`. The
 * table holds the screen classes under their controller names, next to small functions that pack
 * their arguments into the parameters of one screen and load it. These functions reach the screens
 * through the controller rather than through the table. The default export carries the table at
 * runtime, and the module declaration at the end gives the controller the matching types.
 */
import type { Screens } from '#app/controller/added-screens';
import { DI } from '#app/controller/di';
import type { CmdEquipmentType } from '#app/generated/enums';
import type { Int64 } from '#framework/proto/int64';
import { EquipRefineItemInfo, type RefineCoreParams } from './refining/equip-refine-item-info';
import { EquipRefineLuck } from './refining/equip-refine-luck';
import { EquipRefineMain } from './refining/equip-refine-main';
import { EquipRefineMaxPreview } from './refining/equip-refine-max-preview';
import { EquipRefineReset } from './refining/equip-refine-reset';
import { askToForgetSkill, EquipRefineSkill } from './refining/equip-refine-skill';
import { EquipRefineTurn, EquipRefineTurnSelect } from './refining/equip-refine-turn';
import { EquipWash } from './refining/equip-wash';
import { HeroSmeltRes } from './smelting/hero-smelt-res';

/**
 * Looks the controller up on each call, so loading this module doesn't touch `DI.CtrlMgr`.
 */
const heroes = () => DI.CtrlMgr.CtrlHero;

/** Screens of the smithy. */
const screens = {
  HeroSmeltRes,
  _equipRefineMain: EquipRefineMain,
  _equipRefineMaxPreview: EquipRefineMaxPreview,
  _equipRefineTurn: EquipRefineTurn,
  _equipRefineTurnSelect: EquipRefineTurnSelect,
  _equipRefineSkill: EquipRefineSkill,
  _equipRefineReset: EquipRefineReset,
  _equipRefineLuck: EquipRefineLuck,
  _equipWash: EquipWash,
  _equipRefineItemInfo: EquipRefineItemInfo,

  openLayerEquipRefineMain: (heroId: Int64, refines = false) =>
    heroes()._equipRefineMain.load({ heroId, refines }),
  // Does nothing while the screen isn't loaded, so callers needn't check first.
  closeEquipRefineMain(): void {
    if (heroes()._equipRefineMain.isLoad) heroes()._equipRefineMain.unload();
  },
  openLayerEquipRefineMaxPreview: (type: CmdEquipmentType, equipRefId: number, monsterUniqueId: Int64) =>
    heroes()._equipRefineMaxPreview.load({ type, equipRefId, monsterUniqueId }),
  openLayerEquipRefineTurn: (monsterUniqueId: Int64, type: CmdEquipmentType) =>
    heroes()._equipRefineTurn.load({ monsterUniqueId, type }),
  openLayerEquipRefineTurnSelect: (monsterUniqueId: Int64, type: CmdEquipmentType) =>
    heroes()._equipRefineTurnSelect.load({ monsterUniqueId, type }),
  // The hero id is the whole parameter here, not a field of an object as in the calls above.
  openLayerEquipRefineSkill: (heroId: Int64) => heroes()._equipRefineSkill.load(heroId),
  openLayerEquipRefineSkillReset: askToForgetSkill,
  openLayerEquipRefineReset: (monsterUniqueId: Int64, type: CmdEquipmentType, level: number) =>
    heroes()._equipRefineReset.load({ monsterUniqueId, type, level }),
  openLayerEquipRefineLuck: (level: number) => heroes()._equipRefineLuck.load(level),
  openLayerEquipWash: (monsterUniqueId: Int64, equipRefId: number) =>
    heroes()._equipWash.load({ monsterUniqueId, equipRefId }),
  openLayerEquipRefineItemInfo: (data: RefineCoreParams['data'], showUse = false) =>
    heroes()._equipRefineItemInfo.load({ data, showUse }),
};

export default { CtrlHero: screens };

/**
 * Adds types only. A screen added to the table gets its type on `CtrlHero` from here without a
 * second declaration.
 */
declare module '#app/game/hero/ctrl-hero' {
  interface CtrlHero extends Screens<typeof screens> {}
}
