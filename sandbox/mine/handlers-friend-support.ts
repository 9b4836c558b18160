import { FriendSupportType } from '#app/enum/friend-support';
import { handlers } from '#sandbox/core/rules';
import { friendSupport, hiredHeroes } from '#sandbox/hero/friend-support';

const { MINE } = FriendSupportType;
const aid = friendSupport(MINE);

export default handlers({
  CmdMinePlayerMonsterReqMsg: player => ({ friendSupport: hiredHeroes(player, MINE) }),
  CmdMineSupportListReqMsg: aid.list,
  CmdMineSupportSelectReqMsg: aid.hire,
  CmdMineSupportDispatchReqMsg: aid.lend,
});
