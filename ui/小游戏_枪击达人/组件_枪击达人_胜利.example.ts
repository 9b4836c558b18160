/*
 * Shows the victory screen of the crossbow game with the parameters 1 and 5.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { BattleDataGunMaster } from '#features/gunMaster/gun-battle';
import { GunMasterResultWin } from '#features/gunMaster/results';
import { Component } from '#platform/ui/component';
import { createServices } from '#test/headless/create-services';

createServices();
await import('#features/gunMaster/index');

const prepare = () => {
  // The battle is destroyed at once and not kept, so only the lasting effects of creating and
  // ending it remain.
  new BattleDataGunMaster(new Component(), 1).destroy();
  DI.CtrlMgr.CtrlGunMaster!.resultText = '击退 1286 名尸兵';
};

export default screenExample(GunMasterResultWin, { prepare, typical: 1, fullest: 5 });
