import { MonsterVO } from '#app/game/hero/monster-vo';
import { UpStarGetNewSkillTip } from '#features/upStar/up-star-get-new-skill-tip';
import { screenExample } from '../../design/example';
import { prepareVeteran } from '../武将/example-player';

export default screenExample(UpStarGetNewSkillTip, {
  prepare: prepareVeteran,
  typical: { skills: [{ skillRefId: 20211, level: 1, index: 1 }], vo: new MonsterVO(800202) },
});
