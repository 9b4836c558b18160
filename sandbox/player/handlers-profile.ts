/*
 * Changes a player's name and city, and shows the profiles, teams and heroes of other players. The
 * number of renames is kept in the player's feature state, where it decides whether a change is
 * free. The lookups find the other player through the world and join the player card with the team
 * and the shown book.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import { Item } from '#app/enum/goods';
import { playerState } from '#sandbox/core/feature-state';
import { handlers } from '#sandbox/core/rules';
import { getRow, settingOf } from '#sandbox/core/tables';
import { areFriends } from '#sandbox/people/friends';
import { mainTeam, playerCard } from '#sandbox/people/player-card';
import { shownBook } from '#sandbox/sky-book/books';
import { checkNickname } from './nicknames';

/**
 * Applies to renaming; the limit for the name chosen at registration is separate and shorter.
 */
const maxNameLength = 12;
const { renameCard } = Item;
const renames = playerState('renames', () => ({ count: 0 }));

/** The defending team of each contest, by `enumBattleType`. */
const teams: Readonly<Record<number, FormationType | undefined>> = {
  [enumBattleType.ladder]: FormationType.Ladder,
  [enumBattleType.silkDef]: FormationType.silkDef,
  [enumBattleType.mine_Def]: FormationType.mine_Def,
  [enumBattleType.threevthree]: FormationType.threeVthree,
  [enumBattleType.culmination]: FormationType.culmination,
  [enumBattleType.bossServer_1]: FormationType.bossServer_1,
  [enumBattleType.bossServer_2]: FormationType.bossServer_2,
  [enumBattleType.bossServer_3]: FormationType.bossServer_3,
};

export default handlers({
  CmdPlayerHeadInfoReqMsg: player => ({ changeNameTimes: renames(player).count }),

  /** Changes the player's name. The first change is free, others cost a card or diamonds. */
  CmdFriendChangeNicknameReqMsg(player, { newNickname }) {
    // Comes first, so that a refused name neither uses up the free change nor costs anything.
    checkNickname(player, newNickname, maxNameLength);
    const price = settingOf('constantConfigRef', 'change_nickname_by_diamond');
    // The value before the increase decides: the first change reads 0 and is free, the second
    // reads 1 and pays. A rename card is used before the price in diamonds.
    if (renames(player).count++) {
      player.pay(player.count(renameCard) ? { refId: renameCard, number: 1 } : price);
    }
    player.role.nickname = newNickname;
    return { newNickname };
  },

  CmdPlayerZoneCityAlterReqMsg(player, { refId }) {
    player.role.zoneCityRefId = getRow('zoneCityRef', refId).refId;
  },

  /** Returns a player's profile and main team. */
  CmdPlayerInfoReqMsg(player, { playerId }) {
    const other = player.world.getPlayer(playerId);
    const isFriend = areFriends(player, other);
    const onBattleInfo = { monsters: mainTeam(other) };
    return { info: playerCard(other), onBattleInfo, isFriend, ...shownBook(other) };
  },

  /** Returns the profile of a player of any server, with the team for a kind of battle. */
  CmdPlayerCommonInfoReqMsg({ world }, { playerId, fightType }) {
    const other = world.getPlayer(playerId);
    const { info, guildName, serverId, power } = playerCard(other);
    // A kind of battle without an entry in `teams` gives `undefined`, which works like the call
    // without a formation in `CmdPlayerInfoReqMsg`. The team holds just ids here, so the full
    // heroes are read from the other player's records.
    const monsters = mainTeam(other, teams[fightType]).map(({ monsterUniqueId }) =>
      other.records.CmdMonsterVO.get(monsterUniqueId!),
    );
    return { info: { info, guildName, serverId, power }, monsters, ...shownBook(other) };
  },

  /** Returns a hero of any player. */
  CmdMonsterSelectInfoReqMsg({ world }, { monsterUniqueId, playerId }) {
    const owner = world.getPlayer(playerId);
    return { monster: owner.records.CmdMonsterVO.get(monsterUniqueId) };
  },
});
