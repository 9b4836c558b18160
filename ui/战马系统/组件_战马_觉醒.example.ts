/*
 * Shows the awakening of the ridden horse. The screen gets its horse through the controller's
 * parameters, which `prepare` sets after the login, so `typical` stays undefined.
 */
import { DI } from '#app/controller/di';
import { BattleHorseAwake } from '#app/game/battle-horse/horse-awake';
import { screenExample } from '#design/example';
import { horse, prepareStable } from './example-stable';

function prepare(): void {
  prepareStable();
  const params = { _selectUniqueId: horse.uniqueId, _callback: () => {} };
  DI.CtrlMgr.CtrlBattleHorse.BattleHorseAwake.battleHorseAwakeParams = params;
}

export default screenExample(BattleHorseAwake, { prepare, typical: undefined });
