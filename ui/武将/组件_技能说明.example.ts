/*
 * Shows the skill dialog for skill 20211 at level 3, after `createServices` has run.
 */
import { HeroSkillInfo } from '#app/widgets/heroes/hero-skill-info';
import { screenExample } from '#design/example';
import { createServices } from '#test/headless/create-services';

export default screenExample(HeroSkillInfo, { prepare: createServices, typical: { skillId: 20211, lv: 3 } });
