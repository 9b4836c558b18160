/*
 * Answers the requests about heroes lent for mines by passing them to the friend aid, with `MINE`
 * as the purpose.
 */
import { FriendSupportType } from '#app/enum/friend-support';
import { hiredHeroes, hireHero, lendableHeroes, lendHero, offeredHeroes } from '../friend-aid';
import { handlers } from '../rules';

const { MINE } = FriendSupportType;

/** Friends lend each other heroes who defend their mines. */
export default handlers({
  CmdMinePlayerMonsterReqMsg: player => ({ friendSupport: hiredHeroes(player, MINE) }),

  // The first list holds heroes the player can get, the second those he can lend himself.
  CmdMineSupportListReqMsg: player => ({
    friendSupport: offeredHeroes(player, MINE),
    supportFriend: lendableHeroes(player, MINE),
  }),

  CmdMineSupportSelectReqMsg(player, { playerId, monsterUniqueId }) {
    hireHero(player, MINE, { playerId, monsterUniqueId });
    // The list is read after the hiring, so that it takes the new hero into account.
    return { playerId, monsterUniqueId, friendSupport: hiredHeroes(player, MINE) };
  },

  CmdMineSupportDispatchReqMsg: (player, { monsterUniqueId }) => ({
    monsterUniqueId,
    reward: lendHero(player, MINE, monsterUniqueId),
  }),
});
