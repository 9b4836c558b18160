import { MidAutumnRefName } from '#features/midAutumn/table-names';
import type { Activities } from '../activities';
import { weekOf } from '../events/festival';
import { lotteryAnswers } from '../events/lottery';
import { midAutumnTables } from '../feasts/mid-autumn';
import { handlers } from '../rules';

export const activities: Activities = {
  midAutumn: { name: '中秋赏月', ...weekOf('midAutumn'), tables: midAutumnTables },
};

const { info, wins, choose, draw } = lotteryAnswers(MidAutumnRefName.MidAutumnDrawRewardRef);

export default handlers({
  CmdActivityMidAutumnDrawInfoReqMsg: info,
  CmdActivityMidAutumnLikeInfoReqMsg: wins,
  CmdActivityMidAutumnSelectLikeReqMsg: choose,
  CmdActivityMidAutumnLotteryReqMsg: draw,
});
