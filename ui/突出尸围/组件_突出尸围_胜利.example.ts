/*
 * Shows the window of a won zombie game in two states: stage 1 not passed and stage 5 passed.
 */
import { DI } from '#app/controller/di';
import { screenExample } from '#design/example';
import { ZombieGameResultWin } from '#features/zombieGame/results';
import { createServices } from '#test/headless/create-services';

createServices();
await import('#features/zombieGame/index');

/**
 * Both states share this text.
 */
const prepare = () => {
  DI.CtrlMgr.CtrlZombieGame!.resultText = '击退 1286 名尸兵';
};

export default screenExample(ZombieGameResultWin, {
  prepare,
  typical: { stage: 1, isPass: false },
  fullest: { stage: 5, isPass: true },
});
