import { screenExample } from '../../design/example';
import { HeroFormation } from '../../src/app/game/formation/hero-formation';
import { preparePlayer } from './example-player';

const xiangYu = 800402;
const [tiger, beauty, array, ploy] = [1100001, 1600001, 1, 2400001];

/** A player of many years: somebody stands on every place, and all functions are open. */
function prepareVeteran(): void {
  preparePlayer(player => {
    const { role, records, id } = player;
    role.level = 99;
    player.gain([xiangYu, 800102, 800205, 800303, 800504].map(refId => ({ refId, number: 1 })));
    const heroes = records.CmdMonsterVO.all();
    heroes.forEach((hero, at) => Object.assign(hero, { level: 112 - 4 * at, star: 12 - at }));
    const team = records.CmdFormationVO.get(1);
    const { monsterUniqueId } = heroes[5];
    records.CmdFormationVO.put({
      ...team,
      relief: { monster: { monsterUniqueId, location: 0, playerId: id, self: true }, battle: true, camp: 3 },
      magicCubeRefId: tiger,
      maid: { maidRefId: beauty },
      tacticalRefId: array,
    });
    records.CmdTacticalVO.put({ refId: array, level: 12, grade: 1 });
    records.CmdSkyBookPloyVO.put({ uniqueId: 7, refId: ploy, star: 3 });
    records.CmdSkyBookVO.put({
      playerId: id,
      step: 2,
      ployInfo: [{ position: 1, ployUniqueId: 7, ployRefId: ploy }],
    });
  });
}

export default screenExample(HeroFormation, {
  prepare: prepareVeteran,
  typical: { refId: 1, lockType: true },
  fullest: { refId: 1, banner: 1 },
});
