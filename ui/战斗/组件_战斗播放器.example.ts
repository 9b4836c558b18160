import { SceneBattleNew } from '#app/game/battle/scene/scene-battle-new';
import { screenExample } from '../../design/example';
import { reportOf } from '../../test/battle/one-skill';
import { sampleReport } from '../../test/battle/sample-reports';
import { prepareVeteran } from '../武将/example-player';

const { HERO, RIGHT, SEED, PLAIN, COUNT, KILL } = process.env;

/** `npm run look -- SceneBattleNew --at 12.5` shows what happens then. */
export default screenExample(SceneBattleNew, {
  prepare: prepareVeteran,
  typical: {
    report: HERO
      ? reportOf(+HERO, {
          isLeft: !RIGHT,
          seed: +(SEED ?? 1),
          plain: !!PLAIN,
          count: +(COUNT ?? 1),
          kill: !!KILL,
        })
      : sampleReport(),
  },
});
