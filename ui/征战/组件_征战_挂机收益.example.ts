/*
 * Describes an example of the StageIncome screen with a typical and a very full income, after
 * preparing the campaign.
 */
import { StageIncome } from '#app/game/stage/income/stage-income';
import { screenExample } from '#design/example';
import { prepareCampaign } from './example-campaign';
import { fullestIncome, typicalIncome } from './example-income';

export default screenExample(StageIncome, {
  prepare: prepareCampaign,
  typical: typicalIncome,
  fullest: fullestIncome,
});
