import { enumBattleType } from '#app/enum/battle-type';
import { FriendSupportType, teamOfSupport } from '#app/enum/friend-support';
import type { AttributeEffect } from '#app/ref/row-shapes';
import type { StageRow } from '#app/ref/rows/battle';
import type { HpRatios } from '#sandbox/battle/hp-ratios';
import { startStageBattle } from '#sandbox/battle/stage-battles';
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { getRow, rows, settingOf } from '#sandbox/core/tables';
import { heroInSlot } from '#sandbox/hero/friend-support';

export const trialTeam = teamOfSupport[FriendSupportType.ENDLESS_TRIL];

/** Number of waves for which a buff applies. */
const wavesPerBuff = 5;
const buffsOffered = 3;
/** Each day begins this number of waves before the player's best one. */
const wavesBeforeBest = 20;

const trial = playerState('endless trial', () => ({
  /** The highest wave that the player has ever passed, 0 for none. */
  best: 0,
  /** Stages of waves whose first reward is claimed. */
  taken: [] as number[],
  day: 0,
  today: beginDay(0),
}));

/** Returns the data for a new day. */
function beginDay(best: number) {
  return {
    /** Number of waves that the player skips today. */
    start: Math.max(best - wavesBeforeBest, 0),
    passed: 0,
    lives: {} as HpRatios,
    /** `undefined` while the team isn't fighting. */
    run: undefined as Run | undefined,
  };
}

interface Run {
  /** 0 while the player has to select one of the offered buffs. */
  buff: number;
  offered: number[];
  /** Number of waves passed with this buff. */
  waves: number;
}

export function trialOf(player: Player) {
  const state = trial(player);
  const day = player.world.today;
  if (state.day === day) return state;
  Object.assign(state, { day, today: beginDay(state.best) });
  for (const { battleId } of pendingWaves(player)) player.records.CmdBattleReportVO.delete(battleId);
  updateBuffNotice(player, false);
  return state;
}

/**
 * Returns the stage of a wave.
 *
 * @param index 0 for the first wave
 */
export function stageOfWave(index: number): StageRow {
  return rows('stageRef_28').rows[index] ?? refuse('已通过所有波次');
}

/** Returns the stage of the player's next wave. */
export function nextStage(player: Player): StageRow {
  const { start, passed } = trialOf(player).today;
  return stageOfWave(start + passed);
}

/** Returns battles whose replay isn't over. */
function pendingWaves({ records }: Player) {
  return records.CmdBattleReportVO.all().filter(({ fightType }) => fightType === enumBattleType.endlessTrail);
}

// ---- Buffs

const allBuffs = () => settingOf('endlessTrialConfigRef', 'buffs');

/** Returns the buffs that the player can select from. Starts a new run if there is none. */
export function offerBuffs(player: Player): number[] {
  const { today } = trialOf(player);
  if (pendingWaves(player).length) refuse('战斗尚未结束');
  if (!today.run) {
    if (!canFight(player)) refuse('上阵武将已全部阵亡');
    today.run = { buff: 0, offered: drawBuffs(player), waves: 0 };
    updateBuffNotice(player, true);
  }
  return today.run.offered;
}

function drawBuffs({ world }: Player): number[] {
  return world.random.pickSome(allBuffs(), buffsOffered).map(({ refId }) => refId);
}

/** Selects a buff and starts the next waves. */
export function chooseBuff(player: Player, refId: number): void {
  const { run, lives } = trialOf(player).today;
  if (!run || run.buff || !run.offered.includes(refId)) refuse('暂无可选的神佑');
  const { heal = 0, revive = 0 } = allBuffs().find(buff => buff.refId === refId)!;
  for (const [id, life = 1] of Object.entries(lives)) {
    lives[Number(id)] = life ? Math.min(life + heal / 100, 1) : revive / 100;
  }
  Object.assign(run, { buff: refId, waves: 0 });
  updateBuffNotice(player, false);
  startWave(player);
}

export function gainsOf(player: Player): readonly AttributeEffect[] {
  const { run } = trialOf(player).today;
  return allBuffs().find(({ refId }) => refId === run?.buff)?.gains ?? [];
}

/** Shows or hides the notice that a buff must be selected. */
function updateBuffNotice({ records }: Player, isDue: boolean): void {
  const { refId } = getRow('tipsRef', 'endlessTrial_buff', 'key');
  if (isDue) records.CmdTipsVO.put({ refId });
  else records.CmdTipsVO.delete(refId);
}

// ---- Waves

/** Refuses battles without a buff or out of order. */
export function checkWave(player: Player, { stageRefId }: StageRow): void {
  const { run } = trialOf(player).today;
  const isNext = nextStage(player).stageRefId === stageRefId;
  if (!run?.buff || !isNext || pendingWaves(player).length) refuse('暂时无法挑战');
}

function startWave(player: Player): void {
  const { stageRefId } = nextStage(player);
  startStageBattle(player, { stageRefId });
}

/** Returns whether any hero in the team is alive. The player may have changed the team since the last wave. */
function canFight(player: Player): boolean {
  const { lives } = trialOf(player).today;
  const team = player.records.CmdFormationVO.find(trialTeam);
  const heroes = team?.monsters.flatMap(place => heroInSlot(player, trialTeam, place) ?? []) ?? [];
  return heroes.some(({ monsterUniqueId }) => lives[monsterUniqueId] !== 0);
}

/** Applies the result of a wave when its replay is over. After a victory, the next wave starts. */
export function endWave(player: Player, stageRefId: number, isWon: boolean): void {
  const state = trialOf(player);
  const { today } = state;
  // Ignores battles of the day before.
  if (nextStage(player).stageRefId !== stageRefId) return;
  if (!isWon) {
    today.run = undefined;
    return;
  }
  today.passed++;
  const wave = today.start + today.passed;
  if (wave > state.best) {
    state.best = wave;
    player.push('CmdEndlessTrialPassRewardUpDateBC', { passRewards: unclaimedRewards(player) });
  }
  const { run } = today;
  if (!run) return;
  if (wave === rows('stageRef_28').rows.length || !canFight(player)) {
    today.run = undefined;
  } else if (++run.waves < wavesPerBuff) {
    startWave(player);
  } else {
    Object.assign(run, { buff: 0, offered: drawBuffs(player) });
    updateBuffNotice(player, true);
  }
}

/** Ends the run. The current battle still counts. */
export function giveUp(player: Player): void {
  trialOf(player).today.run = undefined;
  updateBuffNotice(player, false);
}

// ---- Rewards

/** Returns the stages of waves whose first reward is unclaimed. */
export function unclaimedRewards(player: Player): number[] {
  const { best, taken } = trialOf(player);
  return rows('stageRef_28')
    .rows.slice(0, best)
    .filter(({ stageRefId, firstReward }) => firstReward?.length && !taken.includes(stageRefId))
    .map(({ stageRefId }) => stageRefId);
}
