/*
 * Makes the SoulRecruitBuyScore screen available as a design example, with prepareSouls as its
 * preparation.
 */
import { screenExample } from '#design/example';
import { SoulRecruitBuyScore } from '#features/soulRecruit/buy-score';
import { prepareSouls } from './example-souls';

export default screenExample(SoulRecruitBuyScore, { prepare: prepareSouls, typical: 320 });
