/*
 * Shows the defeat screen of the zombie game with a sample result text.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { DefendZombieResultFail } from '#features/defendZombie/results';
import { createServices } from '#test/headless/create-services';

// Runs before the feature module loads; a static import would be evaluated ahead of this call.
createServices();
await import('#features/defendZombie/index');

const prepare = () => {
  DI.CtrlMgr.CtrlDefendZombie!.resultText = '击退 1286 名尸兵';
};

export default screenExample(DefendZombieResultFail, { prepare, typical: undefined });
