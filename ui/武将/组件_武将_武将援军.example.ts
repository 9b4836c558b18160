/*
 * Shows the supporter dialog with all own heroes, the first of them being the supporter set for
 * battle. `ownHeroes` must not be empty.
 */
import { HeroGirl } from '#app/game/hero/formation/hero-girl';
import { screenExample } from '#design/example';
import { ownHeroes, prepareVeteran } from './example-player';

const [{ monsterUniqueId, playerId }] = ownHeroes;
const monster = { monsterUniqueId, playerId, location: 0, self: true };

export default screenExample(HeroGirl, {
  prepare: prepareVeteran,
  typical: { heros: ownHeroes, temp_relief: { monster, battle: true, camp: 2 } },
});
