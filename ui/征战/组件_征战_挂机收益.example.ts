import { screenExample } from '../../design/example';
import { StageIncome } from '../../src/app/game/stage/stage-income';
import { prepareCampaign } from './example-campaign';
import { fullestIncome, typicalIncome } from './example-income';

export default screenExample(StageIncome, {
  prepare: prepareCampaign,
  typical: typicalIncome,
  fullest: fullestIncome,
});
