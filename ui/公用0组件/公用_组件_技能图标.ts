/*
 * Exports the plain skill icon; the variant with a name passes `isNamed` to the same builder.
 */
import { skill } from './skill';

export default skill();
