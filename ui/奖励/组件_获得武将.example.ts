import { HeroGained } from '#app/game/hero/gained/hero-gained';
import { screenExample } from '#design/example';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(HeroGained, {
  prepare: prepareVeteran,
  typical: { monsterRefId: 800205 },
  fullest: { monsterRefId: 800305 },
});
