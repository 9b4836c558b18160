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
import { sendMail } from '#sandbox/mail/mails';
import { isBot } from '#sandbox/people/presence';
import { type Rankings, rankOf } from '#sandbox/people/rankings';

const counters = [drugRefId, poisonRefId, shopRefId, keyRefId];
/** State of one run. */
function beginRun(start: number) {
  return {
    /** Start of its cycle in milliseconds. */
    start,
    /** Empty until the player has chosen a team. */
    heroes: [] as Int64[],
    lives: {} as HpRatios,
    floor: firstStageId,
    /** Time of each victory in seconds, by stage. */
    passed: {} as Record<number, number | undefined>,
    /** HP of wounded defenders, by stage. */
    holders: {} as Record<number, HpRatios | undefined>,
    /** Finds by stage. */
    finds: {} as Record<number, CmdEventInfo[] | undefined>,
    /** How often medicine and poison were used. */
    used: {} as Record<number, number | undefined>,
  };
}

export type Run = ReturnType<typeof beginRun>;

const state = playerState('xuZhou', () => ({
  run: beginRun(0),
  /** Start and result of the previous run. */
  last: { start: 0, stages: 0 },
  /** Maximum number of stages won in a run. */
  maxStage: 0,
  maxPower: 0,
  isAutoAnswer: false,
}));

export const isOpen = (player: Player): boolean => isFunctionOpen(player, eCARD_FUNCTION_TYPE.xuzhouzhizhan);

/** The player's saved state. Starts a new run with each cycle. */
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

/** The current run. Refuses players who haven't chosen a team. */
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

// ---- Progress

export const countPassed = ({ passed }: Pick<Run, 'passed'>): number => Object.keys(passed).length;

/** The stages of the current floor. */
export function floorOf({ floor }: Run): number[] {
  return Array.from({ length: enemyNumber }, (_, place) => floor + place);
}

export const stagesLeft = (run: Run): number[] => floorOf(run).filter(stage => !run.passed[stage]);

// ---- Ranking

export const rankings: Rankings = {
  XuzhouBattle: player => stagesIn(player, cycleOf(player).start),
};

/** Number of stages that a player has won in a run. */
function stagesIn(player: Player, start: number): number {
  if (isBot(player)) return stagesOfBot(player, start);
  const { run, last } = state(player);
  if (run.start === start) return countPassed(run);
  return last.start === start ? last.stages : 0;
}

/** A bot's result, which grows every day and varies between runs. */
function stagesOfBot(player: Player, start: number): number {
  if (!isOpen(player)) return 0;
  const { accountId, role, world } = player;
  const mood = 0.8 + ((Math.floor(start / day) - accountId * 7) % 11) / 50;
  const days = Math.min(Math.floor((world.now - start) / day) + 1, resetTimeDay);
  return Math.floor(((role.level - 43) * 1.2 + 26) * mood * (days / resetTimeDay));
}

function reward(player: Player, start: number): void {
  const place = rankOf(player, other => stagesIn(other, start));
  const goods = tierOf(rows('xuzhouBattleRankRef').rows, place)?.reward;
  if (!goods) return;
  const content = `主公亲启：<br/>上一轮徐州之战，主公名列第${place}名，现奉上排名奖励。`;
  const sent = (start + resetTimeDay * day) / 1000;
  sendMail(player, { title: '徐州之战：排名奖励', content, goods, sent });
}
