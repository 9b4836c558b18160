import { screenExample } from '../../design/example';
import { HeroGirl } from '../../src/app/game/formation/hero-girl';
import { ownHeroes, prepareVeteran } from './example-player';

const [{ monsterUniqueId, playerId }] = ownHeroes;
const monster = { monsterUniqueId, playerId, location: 0, self: true };

export default screenExample(HeroGirl, {
  prepare: prepareVeteran,
  typical: { heros: ownHeroes, temp_relief: { monster, battle: true, camp: 2 } },
});
