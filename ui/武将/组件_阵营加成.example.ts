import { screenExample } from '../../design/example';
import { CampRestraint } from '../../src/app/game/formation/camp-restraint';
import { ownHeroes, prepareVeteran } from './example-player';

export default screenExample(CampRestraint, {
  prepare: prepareVeteran,
  typical: [{ vo: ownHeroes.slice(0, 5) }, -1],
});
