/*
 * Exports an example of the CaishenlingqianDesc window with two sample rewards.
 */
import { Currency } from '#app/enum/goods';
import { screenExample } from '#design/example';
import { CaishenlingqianDesc } from '#features/caishenlingqian/windows';
import { prepareFortune } from './example-fortune';

/**
 * The weights add up to 100, so as shares they mean 1% and 99%.
 */
export default screenExample(CaishenlingqianDesc, {
  prepare: prepareFortune,
  typical: [
    { weight: 1, reward: [{ refId: Currency.diamonds, number: 8888 }] },
    { weight: 99, reward: [{ refId: Currency.diamonds, number: 28 }] },
  ],
});
