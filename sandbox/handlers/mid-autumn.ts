/*
 * Puts the mid-autumn event on the calendar and links its draw requests to the shared lottery.
 * What sets this lottery apart from that of other events is the table of prizes it is given.
 */
import { MidAutumnRefName } from '#features/midAutumn/table-names';
import type { Activities } from '../activities';
import { handlers } from '../core/rules';
import { inMonth } from '../events/calendar';
import { lotteryAnswers } from '../events/lottery';
import { midAutumnTables } from '../feasts/mid-autumn';

export const activities: Activities = {
  midAutumn: { name: '中秋赏月', ...inMonth('midAutumn'), tables: midAutumnTables },
};

const { info, wins, choose, draw } = lotteryAnswers(MidAutumnRefName.MidAutumnDrawRewardRef);

export default handlers({
  CmdActivityMidAutumnDrawInfoReqMsg: info,
  CmdActivityMidAutumnLikeInfoReqMsg: wins,
  CmdActivityMidAutumnSelectLikeReqMsg: choose,
  CmdActivityMidAutumnLotteryReqMsg: draw,
});
