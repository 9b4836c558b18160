/*
 * Shows the dialog for dismantling beads to the player from prepareBeads.
 */
import { screenExample } from '#design/example';
import { BagJewelResolve } from '#features/jewel/bag/bag-jewel-resolve';
import { prepareBeads } from '../宝珠/example-guard';

export default screenExample(BagJewelResolve, { prepare: prepareBeads, typical: undefined });
