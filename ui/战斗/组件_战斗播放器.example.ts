import { SceneBattleNew } from '#app/game/battle/scene/scene-battle-new';
import { screenExample } from '#design/example';
import { reportOf } from '#test/battle/one-skill';
import { fullReport, sampleReport, stageReport } from '#test/battle/sample-reports';
import { prepareVeteran } from '../武将/example-player';

const { STAGE, HERO, RIGHT, PLAIN, KILL, JOINT, COUNT } = process.env;
const oneSkill = {
  actor: Number(HERO),
  isRight: !!RIGHT,
  isPlain: !!PLAIN,
  kills: !!KILL,
  isJoint: !!JOINT,
  count: Number(COUNT ?? 1),
};

/**
 * `npm run look -- SceneBattleNew --at 12.5` shows what happens then. With `HERO=800205` before it only his skill is
 * seen, with `PLAIN=1` his common blows; beasts, beauties and ploys have such numbers, too. `STAGE=10010110` shows
 * the battle of a stage.
 */
export default screenExample(SceneBattleNew, {
  prepare: prepareVeteran,
  typical: { report: HERO ? reportOf(oneSkill) : STAGE ? stageReport(Number(STAGE)) : sampleReport() },
  ...(HERO || STAGE ? {} : { fullest: { report: fullReport() } }),
});
