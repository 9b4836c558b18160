/*
 * Shows the victory screen of the zombie game with the parameters 1 and 5.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { DefendZombieResultWin } from '#features/defendZombie/results';
import { createServices } from '#test/headless/create-services';

createServices();
await import('#features/defendZombie/index');

/**
 * The controller must exist by now, so prepare relies on the feature import above.
 */
const prepare = () => {
  DI.CtrlMgr.CtrlDefendZombie!.resultText = '击退 1286 名尸兵';
};

export default screenExample(DefendZombieResultWin, { prepare, typical: 1, fullest: 5 });
