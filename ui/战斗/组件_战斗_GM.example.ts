/*
 * Opens the test panel, which needs no data.
 */
import { BattleGM } from '#app/game/battle/gm/battle-gm';
import { screenExample } from '#design/example';

export default screenExample(BattleGM, { typical: undefined });
