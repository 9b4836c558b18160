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
 * `npm run look -- SceneBattleNew --at 12.5` draws the battle at this second. Environment variables choose another one:
 *
 * - `HERO=800205` shows only this hero's skill, with `PLAIN=1` his basic attack. Beasts, beauties and stratagems have
 * such
 *   ids, too.
 * - `STAGE=10010110` shows the battle of a stage.
 */
export default screenExample(SceneBattleNew, {
  prepare: prepareVeteran,
  typical: { report: HERO ? reportOf(oneSkill) : STAGE ? stageReport(Number(STAGE)) : sampleReport() },
  ...(HERO || STAGE ? {} : { fullest: { report: fullReport() } }),
});
