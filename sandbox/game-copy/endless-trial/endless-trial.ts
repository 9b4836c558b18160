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
import { heroOnPlace } from '#sandbox/hero/friend-aid';

/** The team that fights in the endless trial. */
export const trialTeam = teamOfSupport[FriendSupportType.ENDLESS_TRIL];

/** For so many waves a buff holds. */
const wavesPerBuff = 5;
const buffsOffered = 3;
/** The player begins each day so many waves before the last one that he has ever passed. */
const headway = 20;

const trial = playerState('endless trial', () => ({
  /** The last wave that he has ever passed; 0 for none. */
  best: 0,
  /** The waves whose reward for the first victory he has taken: their stages. */
  taken: [] as number[],
  day: 0,
  today: beginDay(0),
}));

/** What is forgotten over night. */
function beginDay(best: number) {
  return {
    /** How many waves lie before the one from which he started. */
    start: Math.max(best - headway, 0),
    passed: 0,
    lives: {} as HpRatios,
    /** Nothing while his team doesn't fight. */
    run: undefined as Run | undefined,
  };
}

interface Run {
  /** 0 while one of those that are offered has to be chosen. */
  buff: number;
  offered: number[];
  /** How many waves have passed with it. */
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

/** The stage of a wave, the first one being 0. */
export function stageOfWave(index: number): StageRow {
  return rows('stageRef_28').rows[index] ?? refuse('已通过所有波次');
}

/** The wave that waits for the player. */
export function nextStage(player: Player): StageRow {
  const { start, passed } = trialOf(player).today;
  return stageOfWave(start + passed);
}

/** The battles that the player has not seen to their end. */
function pendingWaves({ records }: Player) {
  return records.CmdBattleReportVO.all().filter(({ fightType }) => fightType === enumBattleType.endlessTrail);
}

// ---- Buffs

const allBuffs = () => settingOf('endlessTrialConfigRef', 'buffs');

/** The buffs among which the player has to choose now. When his team doesn't fight yet, it begins to. */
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

/** The next waves begin with a buff. */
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

/** The notice stays with the player until he has chosen. */
function updateBuffNotice({ records }: Player, isDue: boolean): void {
  const { refId } = getRow('tipsRef', 'endlessTrial_buff', 'key');
  if (isDue) records.CmdTipsVO.put({ refId });
  else records.CmdTipsVO.delete(refId);
}

// ---- Waves

/** Battles of the trial only begin with a buff, or after another one. */
export function checkWave(player: Player, { stageRefId }: StageRow): void {
  const { run } = trialOf(player).today;
  const isNext = nextStage(player).stageRefId === stageRefId;
  if (!run?.buff || !isNext || pendingWaves(player).length) refuse('暂时无法挑战');
}

function startWave(player: Player): void {
  const { stageRefId } = nextStage(player);
  startStageBattle(player, { stageRefId });
}

/** Whether anybody in the team still lives. The player may have changed it since the last wave began. */
function canFight(player: Player): boolean {
  const { lives } = trialOf(player).today;
  const team = player.records.CmdFormationVO.find(trialTeam);
  const heroes = team?.monsters.flatMap(place => heroOnPlace(player, trialTeam, place) ?? []) ?? [];
  return heroes.some(({ monsterUniqueId }) => lives[monsterUniqueId] !== 0);
}

/** Settles a wave that the player has seen to its end. While his team wins, the next one comes. */
export function endWave(player: Player, stageRefId: number, isWon: boolean): void {
  const state = trialOf(player);
  const { today } = state;
  // Yesterday's battles count no more.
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

/** The team comes back after the battle that it still fights. */
export function giveUp(player: Player): void {
  trialOf(player).today.run = undefined;
  updateBuffNotice(player, false);
}

// ---- Rewards

/** The waves whose reward for the first victory waits: their stages. */
export function unclaimedRewards(player: Player): number[] {
  const { best, taken } = trialOf(player);
  return rows('stageRef_28')
    .rows.slice(0, best)
    .filter(({ stageRefId, firstReward }) => firstReward?.length && !taken.includes(stageRefId))
    .map(({ stageRefId }) => stageRefId);
}
