import { RechargeRankRank } from '#features/rechargeRank/recharge-rank-rank';
import { screenExample } from '../../design/example';
import { prepareRanking } from './example-ranking';

export default screenExample(RechargeRankRank, { prepare: prepareRanking, typical: undefined });
