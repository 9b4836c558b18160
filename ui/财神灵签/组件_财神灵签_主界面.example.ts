/*
 * Exports an example of the CaishenlingqianMain screen, with the player from prepareFortune.
 */
import { screenExample } from '#design/example';
import { CaishenlingqianMain } from '#features/caishenlingqian/main';
import { prepareFortune } from './example-fortune';

export default screenExample(CaishenlingqianMain, { prepare: prepareFortune, typical: undefined });
