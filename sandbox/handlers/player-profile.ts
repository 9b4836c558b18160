/*
 * Changes a player's name and city, and shows other players and their heroes. Renames are counted
 * in a state of their own, since the count decides whether the next one has a price. Other players
 * are looked up in the world by their id, and an unknown one is refused.
 */
import { playerState } from '../feature-state';
import { checkNickname } from '../nicknames';
import { mainTeam, playerCard } from '../player-card';
import { refuse } from '../refusal';
import { handlers } from '../rules';
import { getRow } from '../tables';

const longestName = 12;
const renameCard = 200305;
const renames = playerState('renames', () => ({ count: 0 }));

export default handlers({
  CmdPlayerHeadInfoReqMsg: player => ({ changeNameTimes: renames(player).count }),

  /** The first new name is free, the others cost a card or else diamonds. */
  CmdFriendChangeNicknameReqMsg(player, { newNickname }) {
    // The name is checked first, so that a refused one neither counts nor costs anything.
    checkNickname(player, newNickname, longestName);
    const price = getRow('constantConfigRef', 'change_nickname_by_diamond', 'key').value;
    // The count is read before it goes up: the first change finds 0 and is free, the second finds
    // 1 and pays.
    if (renames(player).count++) {
      player.pay(player.count(renameCard) ? { refId: renameCard, number: 1 } : price);
    }
    player.role.nickname = newNickname;
    return { newNickname };
  },

  CmdPlayerZoneCityAlterReqMsg(player, { refId }) {
    player.role.zoneCityRefId = getRow('zoneCityRef', refId).refId;
  },

  /** Who somebody is, and whom he leads into battle. */
  CmdPlayerInfoReqMsg({ world }, { playerId }) {
    const other = world.findPlayer(playerId) ?? refuse('玩家不存在');
    return { info: playerCard(other), onBattleInfo: { monsters: mainTeam(other) } };
  },

  /** Anybody's hero can be looked at. */
  CmdMonsterSelectInfoReqMsg({ world }, { monsterUniqueId, playerId }) {
    const owner = world.findPlayer(playerId) ?? refuse('玩家不存在');
    return { monster: owner.records.CmdMonsterVO.get(monsterUniqueId) };
  },
});
