/*
 * Answers the client's requests about the gem mine and keeps its button and badges current.
 * Requests about the mines themselves start with enterMine, which refuses a closed mine, lets the
 * bots act and counts income, so that the rest of the handler works on current owners and amounts.
 * Energy and the log belong to the player and need no such step. The season is shared by all
 * players of a world, so a mine can change hands between two requests of the same player; handlers
 * therefore compare what the client sent with the present owner.
 */
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { GroupStatus } from '#app/enum/server-group';
import { eActivityCopyPrice } from '#app/enum/shop';
import { CmdRedPointType } from '#app/generated/enums';
import type { CmdMinePlayer } from '#app/generated/messages';
import { MINELOG_STATE } from '#features/mine/log-text';
import type { Body } from '#framework/proto/messages';
import { extension } from '#sandbox/battle/challenge';
import type { Contests } from '#sandbox/contests/contest';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { handlers } from '#sandbox/core/rules';
import { payForTime } from '#sandbox/economy/prices';
import { spend } from '#sandbox/economy/recovery';
import type { Displays } from '#sandbox/events/activities';
import { updateDisplay } from '#sandbox/events/displays';
import type { CrossRankings } from '#sandbox/people/rankings';
import { setBadge } from '#sandbox/red-dot/badges';
import { simulateMine } from './bots';
import { attack, defenders } from './fights';
import { guildNumber, takeIncome, updateIncomes } from './incomes';
import { digInfo, levelInfo, mineInfo, minerInfo, serverPlayerInfo } from './messages';
import { addToLog, energyBought, energyOf, minerOf } from './miners';
import { collectTime, highestLevel, type MineSeason, mineSetting, minesOf, ownMine, siteOf } from './mines';
import { mineRankings } from './rankings';
import { mine } from './season';

export const contests: Contests = { mine };
export const crossRankings: CrossRankings = mineRankings;

/** Last text of the button on the bar of activities. Without a text, there is no button. */
const lastText = playerState('mine button', () => ({ status: '' }));

/**
 * Returns an empty text, which means no button, while the mine is closed, and also for an owner
 * whose mine is still filling.
 */
function buttonText(player: Player): string {
  if (!isDug(player)) return '';
  const own = ownMine(mine.at(player.world).season, player);
  if (!own) return '未占领';
  return isFull(player) ? '已满' : '';
}

export const displays: Displays = {
  baoshikuangchang(player) {
    const status = buttonText(player);
    return status ? { extend: extension('CmdDisplayExtendMine', { status }) } : undefined;
  },
};

/**
 * Bots act here too, so even a request that doesn't enter the mine can cost the player a mine.
 * That has to happen before the badges and the button are computed, or they would show the state
 * before the bots' moves.
 */
export function afterRequest(player: Player): void {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.baoshikuangchang)) return;
  const isOpen = isDug(player);
  const { season } = mine.at(player.world);
  if (isOpen) simulateMine(player.world, season);
  const canOccupy = isOpen && !ownMine(season, player) && energyOf(player).energy > 0;
  setBadge(player, CmdRedPointType.mine_occupy, Number(canOccupy));
  setBadge(player, CmdRedPointType.mine_reward, Number(isOpen && isFull(player)));
  // The player can read the log only while the mine is open.
  setBadge(player, CmdRedPointType.mine_record, isOpen ? minerOf(player).unread : 0);
  const status = buttonText(player);
  // The display is sent only when the text changes, not after each request.
  if (lastText(player).status === status) return;
  lastText(player).status = status;
  updateDisplay(player, 'baoshikuangchang');
}

export default handlers({
  // ---- Requests to the player's own server

  CmdMineInfoReqMsg: player => ({ info: energyInfo(player) }),

  CmdMineEnergyBuyReqMsg(player) {
    const miner = minerOf(player);
    const today = energyBought(player);
    // Called for its side effect: it applies the recovery due by now to `miner.spent`. Without it,
    // the next check would see energy as used that time has already restored.
    energyOf(player);
    if (!miner.spent) refuse('精力已满');
    // The price depends on which purchase of the day this is, counted from 1: with `times` at 0,
    // the first one passes 1.
    payForTime(player, eActivityCopyPrice.MINE_ENERGY, ++today.times, '今天精力购买次数已达上限');
    // Buying takes back one used point instead of adding one, so energy can't rise above its
    // maximum.
    miner.spent--;
    return { info: energyInfo(player) };
  },

  CmdMineRecordListReqMsg(player) {
    const miner = minerOf(player);
    // Opening the log marks it as read, which also clears the record badge in afterRequest.
    miner.unread = 0;
    return {
      record: miner.notes.map(({ kind, text, time, link }) => ({
        refId: kind,
        msg: text,
        time,
        extra: link && extension('CmdMineRecordExtraBattle', link),
      })),
    };
  },

  // ---- Requests to the server that all servers share

  CmdMineInfoCSReqMsg(player, { zoneId }) {
    const season = enterMine(player);
    const count = mineSetting('zoneNumber');
    // An unknown zone is moved to the nearest valid one instead of being refused: 0 becomes 1, and
    // with three zones, 9 becomes 3.
    const zone = Math.min(Math.max(zoneId, 1), count);
    return {
      zone: Array.from({ length: count }, (_zone, at) => ({
        id: at + 1,
        guildNumber: guildNumber(player, season, at + 1),
      })),
      level: Array.from({ length: highestLevel() }, (_level, at) =>
        levelInfo(player, season, { zone, level: at + 1 }),
      ),
      ...minerInfo(player, season),
    };
  },

  CmdMineLevelInfoCSReqMsg(player, { zoneId, level }) {
    const season = enterMine(player);
    checkLevel(player, level);
    // Only checks the zone; the result isn't needed. For zone 0 and level 2, the first id is 201,
    // which siteOf decodes as zone 0 and refuses.
    siteOf(minesOf(zoneId, level)[0]);
    const { guildId, guildName } = player.role;
    return {
      items: minesOf(zoneId, level).map(id => mineInfo(player, season, id)),
      ...(guildId && { guildName, guildNumber: guildNumber(player, season, zoneId, level) }),
    };
  },

  CmdMineItemInfoCSReqMsg(player, { mineId }) {
    const season = enterMine(player);
    siteOf(mineId);
    const owner = player.world.findPlayer(season.holds[mineId]?.owner ?? 0);
    return {
      info: owner && serverPlayerInfo(owner),
      monsters: defenders(player, season, mineId)?.heroes.map(({ hero }) => hero),
      mine: mineInfo(player, season, mineId),
      cmdMineCSPlayer: digInfo(player, season),
    };
  },

  CmdMineItemCollectTakeCSReqMsg(player, { mineId }) {
    const season = enterMine(player);
    const { id, hold } = ownMine(season, player) ?? refuse('主公还没占领任何矿脉');
    // The client names the mine that it shows. After a defeat, the player may hold another one, so
    // a claim for the old mine is refused before any income is taken.
    if (id !== mineId) refuse('矿脉已易主');
    const goods = takeIncome(season, player.id);
    if (!goods.length) refuse('暂无收益可领取');
    if (!hold.fallen) {
      // A full mine stopped counting at the limit, so it starts again from now; the time that it
      // lay full isn't paid. Otherwise the start is the last counted step, which keeps the
      // unfinished one: with steps of 60 seconds, counted up to 600 and claimed at 630, the 30
      // seconds still count. The claim also repairs the wall. A fallen mine is left as it is,
      // since it yields nothing more.
      const now = isFull(player) ? player.world.seconds : hold.counted;
      Object.assign(hold, { begun: now, counted: now, wall: mineSetting('wallValue') });
    }
    addToLog(player, MINELOG_STATE.REWARD, { mineLev: siteOf(id).level, tlReward: goods });
    return {
      item: mineInfo(player, season, id),
      reward: player.gain(goods),
      myPlayer: digInfo(player, season),
    };
  },

  /** Attacks a mine. Without `mineId`, the attack is revenge on a player, wherever that player's mine is now. */
  CmdMineChallengeCSReqMsg(player, { targetPlayerId, mineId }) {
    const season = enterMine(player);
    const id = mineId
      ? checkTarget(player, season, mineId, targetPlayerId)
      : findRobber(player, season, targetPlayerId);
    // Energy is checked and spent only after the target has passed its checks, so a refused target
    // costs nothing. It is spent before the fight, whatever the result.
    if (energyOf(player).energy <= 0) refuse('精力不足');
    spend(minerOf(player), player.world.seconds);
    const report = attack(player, season, id);
    return { report, status: 0, items: [mineInfo(player, season, id)] };
  },
});

const isDug = ({ world }: Player): boolean => mine.at(world).stage.status === GroupStatus.running;

/**
 * Without a mine, this is false. For a fallen mine, the time stops at the fall, so it becomes full
 * only if it reached the limit before that.
 */
function isFull(player: Player): boolean {
  const own = ownMine(mine.at(player.world).season, player);
  return !!own && collectTime(own.hold, player.world.seconds) >= mineSetting('collectTimeLimit');
}

const energyInfo = (player: Player): Body<CmdMinePlayer> => ({
  ...energyOf(player),
  energyBuyTimes: energyBought(player).times,
  level: minerOf(player).best,
});

/** Returns the mine's current state. Refuses the request if the mine is closed for the player. */
function enterMine(player: Player): MineSeason {
  if (!isFunctionOpen(player, eCARD_FUNCTION_TYPE.baoshikuangchang)) refuse('功能未开启');
  if (!isDug(player)) refuse('【宝石矿场】结算中');
  const { season } = mine.at(player.world);
  // Bots act first, then income is counted up to now, so that callers see owners and amounts of
  // the same moment.
  simulateMine(player.world, season);
  updateIncomes(player.world, season);
  return season;
}

function checkLevel(player: Player, level: number): void {
  // Levels open one at a time: a player who has never held a mine has 0 as best and may enter only
  // level 1; after level 3, level 4 is open.
  if (level > minerOf(player).best + 1) refuse('尚未达到该等级矿场');
}

/** Refuses the attack if the mine's owner has changed since the player saw it. */
function checkTarget(player: Player, season: MineSeason, id: number, target: number): number {
  const { level } = siteOf(id);
  const hold = season.holds[id];
  // The player's own mine can be a target only after its wall fell. This comes before the
  // comparison of owners, because that would refuse it whenever the client names another owner.
  if (hold?.owner === player.id) return hold.fallen ? id : refuse('矿脉已在主公手中');
  checkLevel(player, level);
  // A target of 0 stands for a mine without an owner, so an attack on a free mine is refused if
  // somebody has occupied it meanwhile.
  if ((hold?.owner ?? 0) !== target) refuse('矿脉已易主');
  return id;
}

/**
 * Finds the mine for a revenge. The target must appear in a link of the player's log, so the right
 * to revenge ends when the entry drops out of the log. The level limit applies here as well, as
 * the target may have moved to a mine too high for the player.
 */
function findRobber(player: Player, season: MineSeason, target: number): number {
  if (!minerOf(player).notes.some(({ link }) => link?.targetPlayerId === target)) refuse('玩家不存在');
  const mine = ownMine(season, { id: target }) ?? refuse('对方已无矿脉');
  checkLevel(player, siteOf(mine.id).level);
  return mine.id;
}
