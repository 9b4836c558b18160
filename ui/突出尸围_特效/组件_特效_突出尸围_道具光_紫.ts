/*
 * The light in purple, turning rays included.
 */
import { light } from './light';

export default light('purple');
