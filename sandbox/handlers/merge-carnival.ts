import { carnivalTables } from '#features/mergeCarnival/table-names';
import type { Activities } from '../activities';
import { weekOf } from '../events/festival';
import { lotteryAnswers } from '../events/lottery';
import { carnivalEventTables } from '../feasts/carnival';
import { handlers } from '../rules';

export const activities: Activities = {
  mergeCarnival: { name: '合服狂欢', ...weekOf('mergeCarnival'), tables: carnivalEventTables },
};

const { info, wins, choose, draw } = lotteryAnswers(carnivalTables.prizes);

export default handlers({
  CmdActivityMergeCarnivalDrawInfoReqMsg: info,
  CmdActivityMergeCarnivalLikeInfoReqMsg: wins,
  CmdActivityMergeCarnivalSelectLikeReqMsg: choose,
  CmdActivityMergeCarnivalLotteryReqMsg: draw,
});
