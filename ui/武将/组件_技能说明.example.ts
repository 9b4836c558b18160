import { createServices } from '#app/create-services';
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { screenExample } from '#design/example';

export default screenExample(HeroSkillInfo, { prepare: createServices, typical: { skillId: 20211, lv: 3 } });
