/*
 * Shows RechargeRankRank as an example screen on the server that prepareRanking activates.
 */
import { screenExample } from '#design/example';
import { RechargeRankRank } from '#features/rechargeRank/recharge-rank-rank';
import { prepareRanking } from './example-ranking';

export default screenExample(RechargeRankRank, { prepare: prepareRanking, typical: undefined });
