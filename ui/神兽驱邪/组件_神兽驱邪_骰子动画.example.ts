/*
 * Shows the dice animation with the value 4 for the prepared player.
 */
import { screenExample } from '#design/example';
import { GodBeastTouziAni } from '#features/godBeast/windows';
import { prepareBeasts } from './example-beasts';

export default screenExample(GodBeastTouziAni, { prepare: prepareBeasts, typical: 4 });
