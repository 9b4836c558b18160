/*
 * Serves the same three steps for two kinds of battle: list the heroes, hire one, lend one. The
 * work is done in friend-aid, and only the FriendSupportType passed along keeps the two kinds
 * apart, so a change to one half usually has a twin in the other.
 */
import { FriendSupportType } from '#app/enum/friend-support';
import { hiredHeroes, hireHero, lendableHeroes, lendHero, offeredHeroes } from '../friend-aid';
import type { Player } from '../player';
import { handlers } from '../rules';

const { EXPEDITION, ENDLESS_TRIL } = FriendSupportType;

/**
 * The two lists look in opposite directions: friendSupport is offered to the player, supportFriend
 * is what he can lend himself.
 */
const lists = (player: Player, type: FriendSupportType) => ({
  friendSupport: offeredHeroes(player, type),
  supportFriend: lendableHeroes(player, type),
});

/** Friends lend each other heroes for the solo ride and for the endless trial. */
export default handlers({
  CmdExpeditionSupportListReqMsg: player => lists(player, EXPEDITION),

  CmdExpeditionSelectSupportReqMsg(player, { playerId, monsterUniqueId }) {
    // Hiring comes before the list is read, so that the answer can already show the new hero.
    hireHero(player, EXPEDITION, { playerId, monsterUniqueId });
    return { playerId, monsterUniqueId, friendSupport: hiredHeroes(player, EXPEDITION) };
  },

  CmdExpeditionSupportReqMsg: (player, { monsterUniqueId }) => ({
    monsterUniqueId,
    reward: lendHero(player, EXPEDITION, monsterUniqueId),
  }),

  CmdEndlessTrialSupportListReqMsg: player => lists(player, ENDLESS_TRIL),

  CmdEndlessTrialSelectSupportReqMsg(player, { playerId, monsterUniqueId }) {
    hireHero(player, ENDLESS_TRIL, { playerId, monsterUniqueId });
    return { playerId, monsterUniqueId, friendSupport: hiredHeroes(player, ENDLESS_TRIL) };
  },

  CmdEndlessTrialSupportReqMsg: (player, { monsterUniqueId }) => ({
    monsterUniqueId,
    reward: lendHero(player, ENDLESS_TRIL, monsterUniqueId),
  }),
});
