import { FormationType } from '#app/enum/formation';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import type { CmdEventInfo } from '#app/generated/messages';
import { tierOf } from '#app/utils/tier-of';
import {
  drugRefId,
  encounterShop,
  enemyNumber,
  firstStageId,
  keyRefId,
  merchantShop,
  poisonRefId,
  resetTimeDay,
  shopRefId,
} from '#features/xuZhouBattle/run-rules';
import type { Int64 } from '#framework/proto/int64';
import type { HpRatios } from '#sandbox/battle/hp-ratios';
import { day } from '#sandbox/core/durations';
import { playerState } from '#sandbox/core/feature-state';
import { isFunctionOpen } from '#sandbox/core/open-functions';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import { offerShopItems } from '#sandbox/economy/shop-stocks';
import { sendLetter } from '#sandbox/mail/letters';
import { isBot } from '#sandbox/people/presence';
import { placeIn, type Rankings } from '#sandbox/people/rankings';

const counters = [drugRefId, poisonRefId, shopRefId, keyRefId];
/** What is forgotten when the next run begins. */
function beginRun(start: number) {
  return {
    /** When its cycle began, in milliseconds. */
    start,
    /** Nobody before the player has chosen his team. */
    heroes: [] as Int64[],
    lives: {} as HpRatios,
    floor: firstStageId,
    /** When each place was taken, in seconds. */
    passed: {} as Record<number, number | undefined>,
    /** What is left of those whom the player has wounded, by the stage. */
    holders: {} as Record<number, HpRatios | undefined>,
    /** What lies on the floor, by the stage. */
    finds: {} as Record<number, CmdEventInfo[] | undefined>,
    /** How often medicine and poison were used. */
    used: {} as Record<number, number | undefined>,
  };
}

export type Run = ReturnType<typeof beginRun>;

const state = playerState('xuZhou', () => ({
  run: beginRun(0),
  /** How the run before it ended. */
  last: { start: 0, stages: 0 },
  /** The most that the player has reached in any run. */
  maxStage: 0,
  maxPower: 0,
  isAutoAnswer: false,
}));

export const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.xuzhouzhizhan);

/** All that is known of a player's runs. The next one begins with its cycle. */
export function xuZhouOf(player: Player): ReturnType<typeof state> {
  if (!isOpen(player)) refuse('功能未开启');
  const known = state(player);
  const start = cycleOf(player).start;
  if (known.run.start === start) return known;
  const { run } = known;
  const stages = countPassed(run);
  known.last = { start: run.start, stages };
  known.run = beginRun(start);
  if (stages) reward(player, run.start);
  if (run.heroes.length) clearTeam(player);
  return known;
}

/** The run of a player who has set out. */
export function currentRun(player: Player): Run {
  const { run } = xuZhouOf(player);
  return run.heroes.length ? run : refuse('请先选定出战武将');
}

export function cycleOf({ world }: Pick<Player, 'world'>): { start: number; end: number } {
  const today = world.today;
  const start = today - (Math.floor(today / day) % resetTimeDay) * day;
  return { start, end: start + resetTimeDay * day };
}

function clearTeam(player: Player): void {
  const { CmdFormationVO, CmdSundriesVO } = player.records;
  Object.assign(CmdFormationVO.get(FormationType.xuZhou), { monsters: [], param: [] });
  for (const refId of counters) {
    const counter = CmdSundriesVO.find(refId);
    if (counter) counter.number = 0;
  }
  for (const shop of [encounterShop, merchantShop]) offerShopItems(player, shop, []);
}

// ---- How far

export const countPassed = ({ passed }: Pick<Run, 'passed'>): number => Object.keys(passed).length;

/** The stages of the floor on which the player is. */
export function floorOf({ floor }: Run): number[] {
  return Array.from({ length: enemyNumber }, (_, place) => floor + place);
}

export const stagesLeft = (run: Run): number[] => floorOf(run).filter(stage => !run.passed[stage]);

// ---- The ranking

export const rankings: Rankings = {
  XuzhouBattle: player => stagesIn(player, cycleOf(player).start),
};

/** How many places a player has taken in a run. */
function stagesIn(player: Player, start: number): number {
  if (isBot(player)) return stagesOfBot(player, start);
  const { run, last } = state(player);
  if (run.start === start) return countPassed(run);
  return last.start === start ? last.stages : 0;
}

/** People get on a little every day, and not every run is a good one. */
function stagesOfBot(player: Player, start: number): number {
  if (!isOpen(player)) return 0;
  const { accountId, role, world } = player;
  const mood = 0.8 + ((Math.floor(start / day) - accountId * 7) % 11) / 50;
  const days = Math.min(Math.floor((world.now - start) / day) + 1, resetTimeDay);
  return Math.floor(((role.level - 43) * 1.2 + 26) * mood * (days / resetTimeDay));
}

function reward(player: Player, start: number): void {
  const place = placeIn(player, other => stagesIn(other, start));
  const goods = tierOf(rows('xuzhouBattleRankRef').rows, place)?.reward;
  if (!goods) return;
  const content = `主公亲启：<br/>上一轮徐州之战，主公名列第${place}名，现奉上排名奖励。`;
  const sent = (start + resetTimeDay * day) / 1000;
  sendLetter(player, { title: '徐州之战：排名奖励', content, goods, sent });
}
