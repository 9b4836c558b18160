import { FriendSupportType } from '#app/enum/friend-support';
import { handlers } from '#sandbox/core/rules';
import { friendAid, hiredHeroes } from '#sandbox/hero/friend-aid';

const { MINE } = FriendSupportType;
const aid = friendAid(MINE);

export default handlers({
  CmdMinePlayerMonsterReqMsg: player => ({ friendSupport: hiredHeroes(player, MINE) }),
  CmdMineSupportListReqMsg: aid.list,
  CmdMineSupportSelectReqMsg: aid.hire,
  CmdMineSupportDispatchReqMsg: aid.lend,
});
