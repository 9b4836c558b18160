/*
 * Resolves attacks on mines and applies the results to the season, the logs and both players.
 * `attack` fights a real battle unless nobody defends the mine, while `simulateAttack` only
 * compares the power of bots. Both bring incomes up to date before a mine changes hands. A victory
 * drives the owner out and then installs the attacker; a defeat can still wear down the wall, and
 * once it reaches zero the mine stays held but has no defenders, so the next attack takes it
 * without a battle.
 */
import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO } from '#app/generated/messages';
import { MINELOG_STATE, ML_ATTACK_STATE, ML_OCCUPIED_STATE } from '#features/mine/log-text';
import { escapeMarkup } from '#platform/text/markup';
import { playerArmy, stageArmy, teamOrMain } from '#sandbox/battle/armies';
import type { Army } from '#sandbox/battle/army';
import { challenge, isWon } from '#sandbox/battle/challenge';
import { hpAfter } from '#sandbox/battle/hp-ratios';
import { isStronger } from '#sandbox/contests/rivals';
import type { Player } from '#sandbox/core/player';
import { getRow } from '#sandbox/core/tables';
import { heroInSlot } from '#sandbox/hero/friend-support';
import { isBot } from '#sandbox/people/presence';
import { driveOut, occupy, sendIncome } from './captures';
import { updateIncomes } from './incomes';
import { notifyMiner } from './messages';
import { addToLog } from './miners';
import { archive, isUnguarded, type MineOwnership, type MineSeason, mineSetting, siteOf } from './mines';

const { mine_Atk, mine_Def } = FormationType;
/**
 * In seconds, like `world.seconds` and the times of grudges.
 */
const minute = 60;

/** The defenders of a mine. `undefined` if it was abandoned recently or its wall has fallen. */
export function defenders(
  { world }: Player,
  season: MineSeason,
  id: number,
  time = world.seconds,
): Army | undefined {
  // A hold decides first, even if the wall has fallen. The guards of the mine's level only stand
  // in when there is no owner.
  const hold = season.holds[id];
  if (hold) return hold.fallen ? undefined : garrison(world.findPlayer(hold.owner)!);
  if (isUnguarded(season, id, time)) return undefined;
  const { name, guards } = getRow('mineLevelRef', siteOf(id).level);
  return stageArmy({ stageName: name, enemy: guards });
}

/**
 * The team that defends a player's mine. If it consisted only of hired heroes who are gone, the main team replaces it.
 */
function garrison(owner: Player): Army {
  const { monsters = [] } = owner.records.CmdFormationVO.find(mine_Def) ?? {};
  // One hero still in place is enough to keep this team. A formation never saved gives an empty
  // list and so also leads to the main team.
  const isManned = monsters.some(place => heroInSlot(owner, mine_Def, place));
  return playerArmy(owner, isManned ? mine_Def : FormationType.main);
}

/** Attacks a mine. Returns `undefined` if nobody defends it: then the attacker occupies it without a battle. */
export function attack(
  attacker: Player,
  season: MineSeason,
  id: number,
  time = attacker.world.seconds,
): CmdBattleReportVO | undefined {
  // Has to come before any change of owner: holds are deleted on capture, and a new one counts
  // only from `time`.
  updateIncomes(attacker.world, season, time);
  const enemies = defenders(attacker, season, id, time);
  const hold = season.holds[id];
  if (!enemies) {
    const owner = hold && attacker.world.findPlayer(hold.owner);
    // Owners who attack their own fallen mine lose nothing; `capture` gives them a new hold with a
    // full wall.
    if (owner && owner !== attacker) loseMine(owner, attacker, season, id, time);
    capture(attacker, season, id, time);
    return undefined;
  }
  const { level } = siteOf(id);
  // The reward grows with the level: a configured 100 becomes 300 at level 3.
  const reward = mineSetting('captureReward').map(({ refId, number }) => ({
    refId,
    number: number * level,
  }));
  const report = challenge(attacker, {
    team: teamOrMain(attacker, mine_Atk),
    enemies,
    fightType: enumBattleType.mine_Atk,
    event: archive,
    reward,
  });
  const hasWon = isWon(attacker, report);
  if (hasWon && !isBot(attacker)) attacker.gain(reward);
  // `hold` was read before the battle. Without an owner, a lost battle changes nothing in the
  // season.
  if (hold) applyResult(attacker, season, id, { hold, report, hasWon, time });
  else if (hasWon) capture(attacker, season, id, time);
  return report;
}

function capture(player: Player, season: MineSeason, id: number, time: number): void {
  occupy(player, season, id, time);
  addToLog(player, MINELOG_STATE.CAPTURE, { mineLev: siteOf(id).level }, { time });
}

interface Outcome {
  hold: MineOwnership;
  report: CmdBattleReportVO;
  hasWon: boolean;
  time: number;
}

/** Applies the result of an attack to both players. */
function applyResult(attacker: Player, season: MineSeason, id: number, outcome: Outcome): void {
  const { hold, report, hasWon, time } = outcome;
  const { battleId } = report;
  const owner = attacker.world.findPlayer(hold.owner)!;
  const target = { attServerId: owner.serverId, attackOtherName: escapeMarkup(owner.role.nickname) };
  if (hasWon) {
    // Must precede `occupy`, because `driveOut` deletes the hold of this mine and would remove the
    // attacker's new one. The attacker's previous mine is also still taken at this point, so the
    // owner can't flee there.
    loseMine(owner, attacker, season, id, time, battleId);
    addToLog(
      attacker,
      MINELOG_STATE.ATTACK,
      { ...target, subState: ML_ATTACK_STATE.A_S_SE_N },
      { time, battleId },
    );
    occupy(attacker, season, id, time);
    return;
  }
  // Limited to what is left: four fallen defenders against a wall of 3 do 3 damage, so the wall
  // ends at exactly 0.
  const damage = Math.min(fallenDefenders(report), hold.wall);
  // Comes before the logs, since the owner's entry reads `hold.fallen` to mention the breached
  // wall.
  damageWall(hold, damage, time);
  const { A_F_SE_L, A_F_OT_N } = ML_ATTACK_STATE;
  const { O_S_L, O_S_N } = ML_OCCUPIED_STATE;
  const attackState = damage ? A_F_SE_L : A_F_OT_N;
  addToLog(
    attacker,
    MINELOG_STATE.ATTACK,
    { ...target, subState: attackState, otherLose: -damage },
    { time, battleId },
  );
  addToLog(
    owner,
    MINELOG_STATE.OCCUPIED,
    { ...nameOf(attacker), subState: damage ? O_S_L : O_S_N, loseNum: -damage },
    { time, battleId, robber: attacker.id, more: hold.fallen ? '城防已破，矿脉失守！' : '' },
  );
  notifyMiner(owner, season);
}

const nameOf = ({ serverId, role }: Player) => ({ serverId, attackName: escapeMarkup(role.nickname) });

function damageWall(hold: MineOwnership, damage: number, time: number): void {
  hold.wall -= damage;
  if (!hold.wall) hold.fallen = time;
}

/**
 * Counts units on the defending side with a ratio of exactly 0. An id without a ratio isn't
 * counted.
 */
function fallenDefenders(report: CmdBattleReportVO): number {
  const ratios = hpAfter(report);
  return report.rightBattleInfo.monsterInfo.filter(({ id }) => ratios.get(id) === 0).length;
}

/** Takes a mine from its owner. A bot plans revenge on the player who took it. */
function loseMine(
  owner: Player,
  attacker: Player,
  season: MineSeason,
  id: number,
  time: number,
  battleId?: string,
): void {
  const { level } = siteOf(id);
  const hasRefuge = driveOut(owner, season, id, time);
  if (isBot(owner)) {
    if (isBot(attacker)) return;
    // If the random part is 15, revenge is due after 35 minutes, or 2100 seconds. The bot
    // simulation carries it out later, if the player holds a mine then.
    const revengeDelay = (20 + attacker.world.random.below(70)) * minute;
    season.grudges.push({ by: owner.id, against: attacker.id, time: time + revengeDelay });
    return;
  }
  // Income is mailed only when the owner has nowhere to go; the log entry lists the same goods.
  const tlReward = hasRefuge ? [] : sendIncome(owner, season, '主公的矿脉已被攻占');
  const { O_F_B, O_F_N } = ML_OCCUPIED_STATE;
  addToLog(
    owner,
    MINELOG_STATE.OCCUPIED,
    { ...nameOf(attacker), mineLev: level, tlReward, subState: hasRefuge ? O_F_B : O_F_N },
    { time, battleId, robber: attacker.id },
  );
  notifyMiner(owner, season);
}

/** Decides an attack between bots by their power, without a battle. */
export function simulateAttack(bot: Player, season: MineSeason, id: number, time: number): void {
  const hold = season.holds[id];
  const owner = hold && bot.world.findPlayer(hold.owner);
  updateIncomes(bot.world, season, time);
  // Only an owner with an intact wall can hold out, and a failed attack still costs up to 3 points
  // of wall. Without an owner the bot takes the mine at once, regardless of guards.
  if (owner && !hold.fallen && !isStronger(bot, owner)) {
    damageWall(hold, Math.min(bot.world.random.below(4), hold.wall), time);
    return;
  }
  if (owner) driveOut(owner, season, id, time);
  occupy(bot, season, id, time);
}
