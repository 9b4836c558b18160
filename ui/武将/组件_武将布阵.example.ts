import { screenExample } from '../../design/example';
import { HeroFormation } from '../../src/app/game/formation/hero-formation';
import { prepareVeteran } from './example-player';

export default screenExample(HeroFormation, {
  prepare: prepareVeteran,
  typical: { refId: 1, lockType: true },
  fullest: { refId: 1, banner: 1 },
});
