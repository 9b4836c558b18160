/*
 * Builds the skill icon with `isNamed`, the one difference from the plain variant.
 */
import { skill } from './skill';

export default skill({ isNamed: true });
