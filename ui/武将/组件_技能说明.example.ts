import { screenExample } from '../../design/example';
import { createServices } from '../../src/app/create-services';
import { HeroSkillInfo } from '../../src/app/game/hero/hero-skill-info';

export default screenExample(HeroSkillInfo, { prepare: createServices, typical: { skillId: 20211, lv: 3 } });
