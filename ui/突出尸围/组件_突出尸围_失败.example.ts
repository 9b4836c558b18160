/*
 * Shows the window of a lost zombie game with a sample result.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { ZombieGameResultFail } from '#features/zombieGame/results';
import { createServices } from '#test/headless/create-services';

createServices();
await import('#features/zombieGame/index');

/**
 * The result text is set on the controller, as `typical` passes no parameters.
 */
const prepare = () => {
  DI.CtrlMgr.CtrlZombieGame!.resultText = '击退 1286 名尸兵';
};

export default screenExample(ZombieGameResultFail, { prepare, typical: undefined });
