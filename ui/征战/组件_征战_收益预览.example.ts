/*
 * Describes an example of the StageIncomePreview screen, with the same incomes as the example of
 * StageIncome.
 */
import { StageIncomePreview } from '#app/game/stage/income/stage-income-preview';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';
import { fullestIncome, typicalIncome } from './example-income';

export default screenExample(StageIncomePreview, {
  prepare: prepareCampaign,
  typical: typicalIncome,
  fullest: fullestIncome,
});
