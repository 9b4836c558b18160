/*
 * Puts the merge carnival on the calendar and answers its lottery requests. The lottery itself is
 * shared with other events: it is given the carnival's prize table and hands back the four answers
 * that are wired up here.
 */
import { carnivalTables } from '#features/mergeCarnival/table-names';
import type { Activities } from '../activities';
import { handlers } from '../core/rules';
import { inMonth } from '../events/calendar';
import { lotteryAnswers } from '../events/lottery';
import { carnivalEventTables } from '../feasts/carnival';

export const activities: Activities = {
  mergeCarnival: { name: '合服狂欢', ...inMonth('mergeCarnival'), tables: carnivalEventTables },
};

const { info, wins, choose, draw } = lotteryAnswers(carnivalTables.prizes);

export default handlers({
  CmdActivityMergeCarnivalDrawInfoReqMsg: info,
  CmdActivityMergeCarnivalLikeInfoReqMsg: wins,
  CmdActivityMergeCarnivalSelectLikeReqMsg: choose,
  CmdActivityMergeCarnivalLotteryReqMsg: draw,
});
