/*
 * Registers the Mid-Autumn event with its schedule and tables, and connects its four draw messages
 * to the shared lottery handlers.
 */
import { MidAutumnRefName } from '#features/midAutumn/table-names';
import { handlers } from '#sandbox/core/rules';
import type { Activities } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { lotteryHandlers } from '#sandbox/festival/lottery';
import { midAutumnTables } from './tables';

export const activities: Activities = {
  midAutumn: { name: '中秋赏月', ...scheduleOf('midAutumn'), tables: midAutumnTables },
};

/**
 * This must be the same name under which the tables hold the lottery.
 */
const { info, wins, choose, draw } = lotteryHandlers(MidAutumnRefName.MidAutumnDrawRewardRef);

export default handlers({
  CmdActivityMidAutumnDrawInfoReqMsg: info,
  CmdActivityMidAutumnLikeInfoReqMsg: wins,
  CmdActivityMidAutumnSelectLikeReqMsg: choose,
  CmdActivityMidAutumnLotteryReqMsg: draw,
});
