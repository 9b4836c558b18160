/*
 * Registers the merge carnival with its schedule and tables, and connects its four draw messages
 * to the shared lottery handlers.
 */
import { carnivalTables } from '#features/mergeCarnival/table-names';
import { handlers } from '#sandbox/core/rules';
import type { Activities } from '#sandbox/events/activities';
import { scheduleOf } from '#sandbox/events/calendar';
import { lotteryHandlers } from '#sandbox/festival/lottery';
import { carnivalEventTables } from './tables';

export const activities: Activities = {
  mergeCarnival: { name: '合服狂欢', ...scheduleOf('mergeCarnival'), tables: carnivalEventTables },
};

/**
 * The name must be the key under which the event tables hold the lottery.
 */
const { info, wins, choose, draw } = lotteryHandlers(carnivalTables.prizes);

export default handlers({
  CmdActivityMergeCarnivalDrawInfoReqMsg: info,
  CmdActivityMergeCarnivalLikeInfoReqMsg: wins,
  CmdActivityMergeCarnivalSelectLikeReqMsg: choose,
  CmdActivityMergeCarnivalLotteryReqMsg: draw,
});
