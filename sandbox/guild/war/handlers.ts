/*
 * Answers the client's guild war requests and supplies the cross-server star ranking. The war
 * advances on demand: a request first calls `simulateWars`, directly or through `getFront`, and
 * only then reads the shared war state, so skipping that call would answer from an outdated war.
 * Challenges and chest openings change that state in place, while the other requests only read it
 * and pass fronts, sides and fighters to the message builders. Anything not allowed ends in
 * `refuse`, and the checks stand before the first change.
 */
import { enumBattleType } from '#app/enum/battle-type';
import type { Int64 } from '#framework/proto/int64';
import { challenge, isWon } from '#sandbox/battle/challenge';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { getRow } from '#sandbox/core/tables';
import type { CrossRankings } from '#sandbox/people/rankings';
import { archive, defenders, gainsAgainst, isOpen, recordAttack, warTeam } from './attacks';
import { wasOnlineBeforeWar } from './attendance';
import { stageAt, warAt } from './calendar';
import { simulateWars } from './course';
import {
  countersMessage,
  guildCard,
  lineUp,
  logMessage,
  opponentMessage,
  ranking,
  recordMessage,
  strongholdMessage,
} from './messages';
import { type Fighter, findFighter, type Side, warSetting, wars } from './war';

/**
 * A log request of this type lists just the attacks in which the player was attacker or defender.
 * Any other type lists the whole front.
 */
const ownLogType = 2;
const maxLogLines = 100;

export default handlers({
  CmdGuildwarInfoReqMsg(player) {
    simulateWars(player.world);
    const place = findFighter(player);
    // Being in the guild isn't enough: the player must also have been a fighter in the draw and
    // online before the war.
    const playerAttend = !!place?.fighter && wasOnlineBeforeWar(player);
    return { serverGroupFunction: functionOf(player), guildAttend: !!place, playerAttend };
  },

  CmdGuildwarInfoCSReqMsg(player, { target }) {
    const { world } = player;
    const { front, own, others, fighter } = getFront(player);
    // `target` selects whose strongholds are listed. The cards of both guilds are sent either way.
    const shown = target ? others : own;
    return {
      myPlayer: fighter && countersMessage(fighter),
      myItem: fighter && strongholdMessage(world, own, fighter),
      myGuild: guildCard(front, own),
      targetGuild: guildCard(front, others),
      endTime: seconds(warAt(world.now).end),
      targetItems: shown.fighters.map(each => strongholdMessage(world, shown, each)),
      target,
      serverGroupFunction: functionOf(player),
    };
  },

  CmdGuildwarPlayerInfoCSReqMsg(player, { targetPlayerId, guildId }) {
    const { world } = player;
    const { front, own, others, fighter } = getFront(player);
    // Any id other than the own guild's selects the opponents. `getHolder` then refuses if the
    // requested player isn't among them.
    const side = guildId === own.guild ? own : others;
    const holder = getHolder(side, targetPlayerId);
    return {
      targetItem: strongholdMessage(world, side, holder),
      targetGuild: guildCard(front, side),
      targetMonsters: lineUp(world, targetPlayerId),
      myPlayer: fighter && countersMessage(fighter),
      targetPlayer: countersMessage(holder),
    };
  },

  // Checks phase, attendance, attacks left, target and difficulty before anything is fought, so a
  // refused challenge costs nothing. The defender is looked up among `others` only, which rules
  // out attacking one's own guild.
  CmdGuildwarChallengeCSReqMsg(player, { targetPlayerId, pointRefId: way }) {
    const { world } = player;
    const { front, own, others, fighter } = getFront(player);
    if (stageAt(world.now).phase !== 'start') refuse('当前不在交战时间');
    if (!fighter || !wasOnlineBeforeWar(player)) refuse('需玩家前一天有登录才可参与今天的联盟争霸赛');
    if (fighter.used >= warSetting('challengeTimes')) refuse('挑战次数不足');
    const defender = getHolder(others, targetPlayerId);
    const { pointWinReward: reward } = getRow('guildwarPointRef', way);
    if (!isOpen(defender, way)) refuse('此据点无法继续挑战该难度');
    const holder = world.getPlayer(targetPlayerId);
    const report = challenge(player, {
      team: warTeam,
      enemies: defenders(holder, way),
      gains: gainsAgainst(others),
      fightType: enumBattleType.guildWar,
      event: archive,
      reward,
    });
    const hasWon = isWon(player, report);
    if (hasWon) player.gain(reward);
    const { battleId } = report;
    const attack = { attacker: fighter, defender, way, isWon: hasWon, battleId, time: world.seconds };
    recordAttack(world, front, others, attack);
    // Built after `recordAttack`, because the message copies the stronghold's stars and defences,
    // and the client must see them as they are after this attack.
    const items = [strongholdMessage(world, others, defender)];
    // Tells the connected fighters of both guilds. The attacker is left out because the response
    // already carries the same items.
    for (const { id } of [...own.fighters, ...others.fighters]) {
      const watcher = world.findPlayer(id);
      if (watcher !== player && watcher?.connection) watcher.push('CmdGuildwarPlayerBC', { items });
    }
    return { report, items, status: reloadStrongholds };
  },

  CmdGuildwarBattleListCSReqMsg(player) {
    simulateWars(player.world);
    // Without a current war the list is empty rather than refused.
    const fronts = wars(player.world).current?.fronts ?? [];
    return {
      vs: fronts.map(({ sides: [left, right] }) => ({
        left: opponentMessage(left),
        right: opponentMessage(right),
      })),
    };
  },

  CmdGuildwarPoolListCSReqMsg(player) {
    simulateWars(player.world);
    // Here `endTime` is the moment of the reward phase, not the end of the fighting as in the
    // other messages.
    return { item: chestsOf(player), endTime: seconds(warAt(player.world.now).reward) };
  },

  // Each fighter may open one chest of the own guild, and each chest opens once. `by` serves both
  // rules: 0 means closed, otherwise it holds the opener's id. It is set before the reward is
  // given.
  CmdGuildwarPoolSelectCSReqMsg(player, { site }) {
    const { own, fighter } = getFront(player);
    if (stageAt(player.world.now).phase !== 'end' || !fighter) refuse('不可领取');
    if (own.chests.some(({ by }) => by === player.id)) refuse('您已开启过宝箱');
    // Sites count from 1, so site 1 is index 0. Site 0 or one beyond the last chest finds nothing
    // and is refused.
    const chest = own.chests[site - 1] ?? refuse('宝箱不存在');
    if (chest.by) refuse('此宝箱已开启');
    chest.by = player.id;
    const reward = player.gain(getRow('guildwarPoolRef', chest.refId).reward);
    return { item: chestsOf(player), reward };
  },

  CmdGuildwarLogListCSReqMsg(player, { type }) {
    const { front } = getFront(player);
    const isTold = (ids: readonly Int64[]) => type !== ownLogType || ids.includes(player.id);
    const told = front.attacks.filter(({ attacker, defender }) => isTold([attacker, defender]));
    // Takes the end of the list, then turns it round: of 130 attacks, indexes 30 to 129 remain and
    // 129 comes first.
    return {
      log: told
        .slice(-maxLogLines)
        .reverse()
        .map(attack => logMessage(player.world, front, attack)),
    };
  },

  CmdGuildwarDefRecordListCSReqMsg(player, { targetPlayerId }) {
    const attacks = getFront(player).front.attacks.filter(({ defender }) => defender === targetPlayerId);
    // Reversing in place is harmless here, since `filter` made a new array. Reversing
    // `front.attacks` itself would reorder the shared log.
    return { record: attacks.reverse().map(attack => recordMessage(player.world, attack)) };
  },
});

export const crossRankings: CrossRankings = {
  GuildwarCS({ world, id }, { topRank }) {
    simulateWars(world);
    return ranking(world, id, topRank);
  },
};

/** `status` of a challenge that tells the client to reload the strongholds. */
const reloadStrongholds = 2;

/**
 * The calendar counts in milliseconds, the client's messages in seconds.
 */
const seconds = (milliseconds: number): number => milliseconds / 1000;

function functionOf({ world }: Player) {
  const { start, end } = warAt(world.now);
  return { startTime: seconds(start), endTime: seconds(end), status: stageAt(world.now).status };
}

/** Simulates the war up to now and returns the player's front. Refuses players whose guild doesn't take part. */
function getFront(player: Player) {
  simulateWars(player.world);
  // The result may still lack `fighter`, for members who joined after the draw, so callers must
  // check it.
  return findFighter(player) ?? refuse('贵盟未参与本次联盟争霸');
}

function getHolder({ fighters }: Side, id: Int64): Fighter {
  return fighters.find(fighter => fighter.id === id) ?? refuse('据点不存在');
}

/** The chests of the player's guild. Empty for players who joined after the draw. */
function chestsOf(player: Player) {
  const place = findFighter(player);
  // Needs the war simulated beforehand, as both callers do, because this function reads the state
  // as it stands.
  const chests = place?.fighter ? place.own.chests : [];
  return chests.map(({ refId, by }, at) => ({
    site: at + 1,
    open: by > 0,
    refId,
    playerId: by,
    playerName: by ? player.world.findPlayer(by)?.role.nickname : undefined,
  }));
}
