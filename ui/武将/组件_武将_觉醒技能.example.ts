/*
 * Sets up the example of the skill levels dialog, which is opened without an argument.
 */
import { HeroAwakeSkill } from '#app/game/hero/awakening/hero-awake-skill';
import { screenExample } from '#design/example';
import { prepareArts } from './example-arts';

export default screenExample(HeroAwakeSkill, { prepare: prepareArts, typical: undefined });
