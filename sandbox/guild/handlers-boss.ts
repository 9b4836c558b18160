/*
 * Lets members fight the guild's current boss, by battle or by sweep, and serves the damage
 * rankings, likes, courage bonus and calls around it. Both ways of fighting pass `checkBoss` and
 * end in `useAttempt`, which spends an attempt, applies the damage and grants the reward. Attempts
 * and likes are kept per player and day, the highest damage per player without a daily reset, and
 * the hunt itself per guild. Rankings are built from the hunters of the requested boss.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { heroFormationType } from '#app/enum/formation';
import { Currency } from '#app/enum/goods';
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdChatChannel, CmdRedPointType } from '#app/generated/enums';
import type { CmdGoodsList } from '#app/generated/messages';
import type { Body, Messages } from '#framework/proto/messages';
import type { BattleKinds } from '#sandbox/battle/battle-kinds';
import { damageOf, extension } from '#sandbox/battle/challenge';
import { dailyState, playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { payForTime } from '#sandbox/economy/prices';
import { systemEffect } from '#sandbox/economy/privileges';
import { sendChatMessage } from '#sandbox/people/chat';
import { like } from '#sandbox/people/likes';
import { playerCard } from '#sandbox/people/player-card';
import { setBadge } from '#sandbox/red-dot/badges';
import { countAction } from '#sandbox/task/actions';
import {
  bossArmy,
  bossInfo,
  courageOf,
  damageBoss,
  gainsOf,
  hunters,
  huntOf,
  isBossAlive,
  notifyOthers,
} from './boss';
import { findGuildOf, guildOf, guildSetting } from './guild';
import { addPraise, praiseOf } from './praise';

const maxRanked = 50;
const likeReward = { refId: Currency.gold, number: 1000 };

/**
 * `liked` is handed to `like` and also sent to the client as `likePlayerId`, so both work on the
 * same list of player ids.
 */
const attempts = dailyState('guild boss', () => ({ fought: 0, bought: 0, liked: [] as number[] }));
const records = playerState('guild boss record', () => ({ mostDamage: 0 }));

export const battles: BattleKinds = {
  [enumBattleType.guildBoss]: {
    team: heroFormationType.worldBoss,
    endsAtOnce: true,

    // The battle request names a stage, while `checkBoss` compares ids of bosses, hence the lookup
    // by `stageRefId`.
    check(player, { stageRefId }) {
      checkBoss(player, getRow('guildBossRef', stageRefId, 'stageRefId').refId);
    },

    enemies: player => bossArmy(player.world, guildOf(player)),
    gains: player => gainsOf(player.world, guildOf(player)),
    extend: report => extension('CmdBattleExtendGuildBoss', { totalDamage: damageOf(report) }),

    /** Players get the reward even if they lose. */
    ended(player, report) {
      const damage = damageOf(report);
      const record = records(player);
      // Only real battles raise the record. A sweep reads it but never writes it.
      record.mostDamage = Math.max(record.mostDamage, damage);
      const reward = useAttempt(player, damage);
      report.cmdBattleReward = withDefaults('CmdBattleReward', { playerId: player.id, reward });
    },
  },
};

export default handlers({
  CmdGuildCurrBossInfoReqMsg: player => ({
    boosInfo: bossInfo(player.world, guildOf(player)),
    playerInfo: attemptsOf(player),
  }),

  // ---- Attempts

  /** Repeats the player's highest damage without a battle. */
  CmdGuildBossSweepReqMsg(player, { bossRefId }) {
    checkBoss(player, bossRefId);
    const { mostDamage } = records(player);
    // 0 means that no battle has done damage yet. The record isn't tied to a boss, so damage dealt
    // to an earlier one can be repeated on the current one.
    if (!mostDamage) refuse('需进行挑战后方可扫荡');
    countAction(player, `battle ${enumBattleType.guildBoss}`);
    // `rewards` is evaluated before `boosInfo`, so the boss info is read after the sweep's damage
    // has been applied. Swapping the two properties would send the state before the sweep.
    return { rewards: useAttempt(player, mostDamage), boosInfo: bossInfo(player.world, guildOf(player)) };
  },

  CmdGuildBossChargeCountReqMsg(player, { bossRefId }) {
    if (!isBossAlive(player.world, guildOf(player))) refuse('联盟敌将已死亡');
    const today = attempts(player);
    // Attempts are bought one at a time, and only when none are left.
    if (attemptsLeft(player)) refuse('挑战次数为0时可购买');
    if (today.bought >= systemEffect(player, 'guildBossBuy')) refuse('今日挑战已达到上限');
    // The count rises before the call, so the day's first purchase is priced as number 1.
    payForTime(player, eActivityCopyPrice.GUILD_BOSS_CHANLLENGE, ++today.bought, '次数已用完');
    return { bossRefId, leftCount: attemptsLeft(player), chargeCount: today.bought };
  },

  // ---- Bonuses and calls to all members

  CmdGuildBossBuffInfoReqMsg: player => ({ buffInfo: courageOf(player.world, guildOf(player)) }),

  /** Buys a temporary damage bonus for all members. */
  CmdGuildBossChargeBuffReqMsg(player) {
    const { world } = player;
    const guild = guildOf(player);
    const times = guildSetting('effectTimes');
    const level = courageOf(world, guild).buffLevel + 1;
    // `times` holds one duration per level. With three entries, level 3 is the last and level 4 is
    // refused before anything is paid.
    if (level > times.length) refuse('已达到最大鼓舞次数');
    payForTime(player, eActivityCopyPrice.GUILD_BOSS_BUFF, level, '次数已用完');
    // The new end replaces the old one; remaining time isn't added. Level 2 bought at second 1000
    // with a second duration of 600 ends at second 1600.
    huntOf(world, guild).courage = { level, end: world.seconds + times[level - 1] };
    // Read again after the change, so that the buyer's reply and the message to the others carry
    // the same new state.
    const buffInfo = courageOf(world, guild);
    notifyOthers(guild, player, 'CmdGuildBossBuffInfoBC', { buffInfo });
    return { buffInfo };
  },

  /** Calls all members to the boss. The text is fixed: the client's text is ignored. */
  CmdGuildBossMassReqMsg(player) {
    const { world, role } = player;
    const hunt = huntOf(world, guildOf(player));
    // The setting is in minutes, the world clock in seconds: 10 becomes 600.
    const wait = guildSetting('bossBuildUpCD') * 60;
    if (world.seconds - hunt.lastCall < wait) refuse('集结冷却中');
    // The time is stored in the guild's hunt, so a call by one member makes the others wait too.
    hunt.lastCall = world.seconds;
    // The replacement is a function so that a nickname containing `$&` or `$1` is inserted
    // literally. As a plain string it would be read as a replacement pattern.
    const text = guildSetting('bossBuildUpDesc').replace('{0}', () => role.nickname);
    sendChatMessage(player, { channel: CmdChatChannel.Guild, text });
  },

  // ---- Damage rankings

  CmdGuildBossGetRankReqMsg: (player, { bossRefId }) => {
    const { entries, myRank, myScore } = ranking(player, bossRefId);
    // Only the list is cut to `maxRanked`. `myRank` and `totalSize` refer to the whole ranking, so
    // a player in place 70 still sees 70.
    return {
      bossRefId,
      rank: entries.slice(0, maxRanked),
      myRank,
      myScore,
      extInfo: praiseOf(player, bossRefId),
      totalSize: entries.length,
    };
  },

  CmdGuildTargetRankInfoReqMsg: (player, { bossRefId, topRank }) => {
    const { entries, myRank, myScore } = ranking(player, bossRefId);
    const rankInfos = entries.slice(0, topRank);
    return { bossRefId, rankInfos, myRank, myScore, likePlayerId: attempts(player).liked };
  },

  CmdGuildBossRankLikePlayerReqMsg(player, { playerId, bossRefId }) {
    // The inner `player` is the ranked hunter and hides the one who sends the request.
    const isRanked = hunters(player.world, guildOf(player), bossRefId).some(
      ({ player }) => player.id === playerId,
    );
    if (!isRanked) refuse('玩家不存在');
    like(player, playerId, attempts(player).liked);
    addPraise(player, bossRefId, playerId);
    return { playerId, reward: player.gain(likeReward) };
  },
});

/** Lights the badge while the player has attempts left. */
export function afterRequest(player: Player): void {
  const guild = findGuildOf(player);
  const canFight = !!guild && isBossAlive(player.world, guild);
  setBadge(player, CmdRedPointType.guild_boss, canFight ? attemptsLeft(player) : 0);
}

function checkBoss(player: Player, bossRefId: number): void {
  const guild = guildOf(player);
  const current = huntOf(player.world, guild).bossRefId;
  // Relies on boss ids rising in order of appearance. If the living boss is 3, id 2 is refused as
  // dead and id 4 as not yet there. While boss 3 is dead, any id is refused as dead.
  if (bossRefId < current || !isBossAlive(player.world, guild)) refuse('联盟敌将已死亡');
  if (bossRefId > current) refuse('敌将未现身');
  if (!attemptsLeft(player)) refuse('今日挑战已达到上限');
}

function attemptsLeft(player: Player): number {
  const { fought, bought } = attempts(player);
  // With 2 free attempts, 1 bought and 3 fought, 0 are left.
  return guildSetting('bossFreeTimes') + bought - fought;
}

/** Uses an attempt and records the damage. Returns the reward, which doesn't depend on the damage. */
function useAttempt(player: Player, damage: number): Body<CmdGoodsList> {
  const guild = guildOf(player);
  // Looked up before `damageBoss`, so the reward belongs to the boss that was fought even if that
  // call changes the hunt.
  const { challengeReward } = getRow('guildBossRef', huntOf(player.world, guild).bossRefId);
  attempts(player).fought++;
  damageBoss(guild, player, damage);
  return player.gain(challengeReward);
}

function attemptsOf(player: Player): Body<Messages['GuildBossPlayerInfo']> {
  return {
    leftCount: attemptsLeft(player),
    chargeCount: attempts(player).bought,
    isRecommend: false,
    historyMaxDamage: records(player).mostDamage,
  };
}

function ranking(player: Player, bossRefId: number) {
  const list = hunters(player.world, guildOf(player), bossRefId);
  // Compares player objects, not ids. -1 means that the player hasn't hunted this boss; it stays
  // -1 as rank and gives a score of 0, while index 0 becomes rank 1.
  const place = list.findIndex(entry => entry.player === player);
  return {
    entries: list.map(({ player, damage }) => ({
      info: playerCard(player).info,
      playerScore: damage,
      extInfo: praiseOf(player, bossRefId),
    })),
    myRank: place < 0 ? -1 : place + 1,
    myScore: list[place]?.damage ?? 0,
  };
}
