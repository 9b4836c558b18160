/*
 * Shows the defeat screen of the crossbow game with a sample result text.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { GunMasterResultFail } from '#features/gunMaster/results';
import { createServices } from '#test/headless/create-services';

// Services come first, as the feature module is loaded dynamically after them.
createServices();
await import('#features/gunMaster/index');

const prepare = () => {
  DI.CtrlMgr.CtrlGunMaster!.resultText = '击退 1286 名尸兵';
};

export default screenExample(GunMasterResultFail, { prepare, typical: undefined });
