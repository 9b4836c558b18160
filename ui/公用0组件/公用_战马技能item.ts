/*
 * Exports the component that `horseSkill` builds when it is called without arguments.
 */
import { horseSkill } from './skill';

export default horseSkill();
