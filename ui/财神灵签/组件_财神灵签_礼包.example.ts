/*
 * Exports an example of the CaishenlingqianGift window, with the player from prepareFortune.
 */
import { screenExample } from '#design/example';
import { CaishenlingqianGift } from '#features/caishenlingqian/windows';
import { prepareFortune } from './example-fortune';

export default screenExample(CaishenlingqianGift, { prepare: prepareFortune, typical: undefined });
