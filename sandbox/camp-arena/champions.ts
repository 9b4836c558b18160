import type { Goods } from '#app/ref/row-shapes';
import type { Int64 } from '#framework/proto/int64';
import { rewardRanks } from '#sandbox/contests/rewards';
import { hour } from '#sandbox/core/durations';
import { dailyState, sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { refuse } from '#sandbox/core/refusal';
import { rows } from '#sandbox/core/tables';
import type { World } from '#sandbox/core/world';
import { sendMail } from '#sandbox/mail/mails';
import { botsOf } from '#sandbox/people/bots';
import { type ArenaStage, arenaSetting, contestOf, isSupreme, monthNumber } from './calendar';

/** Winner of a camp's supreme contest. */
interface Champion {
  sportId: number;
  id: Int64;
  /** How often the champion was worshipped. */
  bows: number;
}

interface Worship {
  from: Int64;
  to: Int64;
  reward: Goods[];
  time: number;
}

const maxSeasons = 24;
const maxWorships = 20;

/** A contestant's final score. The order of the list is the ranking. */
export interface Result {
  id: Int64;
  score: number;
}

/** Final rankings by contest, each of the last time that it was held. */
const results = sharedState('camp arena results', () => ({}) as Record<number, Result[] | undefined>);

export const resultsOf = (world: World, sportId: number): readonly Result[] => results(world)[sportId] ?? [];

const championHall = sharedState('camp arena honours', () => ({
  /** Champions of each month, the latest last. */
  seasons: [] as { id: number; champions: Champion[] }[],
  /** The latest first. */
  bows: [] as Worship[],
  /** Time up to which worships of bots are simulated. */
  time: 0,
}));

const today = dailyState('camp arena day', () => ({ bowedTo: [] as number[] }));

/** Stores the final ranking of a contest. Mails rewards to contestants and to players who guessed the winner. */
export function finishContest(
  world: World,
  { sportId, begins }: ArenaStage,
  final: Result[],
  guesses: Readonly<Record<string, Int64 | undefined>>,
): void {
  const row = contestOf(sportId);
  const places = final.map(({ id }) => id);
  const [champion] = places;
  results(world)[sportId] = final;
  if (isSupreme(row)) {
    const { seasons } = championHall(world);
    const id = monthNumber(begins);
    if (seasons.at(-1)?.id !== id) seasons.push({ id, champions: [] });
    seasons.at(-1)!.champions.push({ sportId, id: champion, bows: 0 });
    if (seasons.length > maxSeasons) seasons.shift();
  }
  const tiers = arenaSetting(isSupreme(row) ? 'supremeReward' : 'kingReward');
  rewardRanks(world, places, tiers, place => ({
    title: '阵营竞技奖励',
    content: `${row.name}已经落幕，主公名列第${place}名，特奉上奖励。`,
  }));
  for (const [id, guess] of Object.entries(guesses)) {
    const player = guess === champion ? world.findPlayer(Number(id)) : undefined;
    const content = `主公慧眼识英雄，${row.name}的冠军果然是您支持的选手，特奉上竞猜奖励。`;
    if (player) sendMail(player, { title: '竞猜奖励', content, goods: row.guessReward });
  }
}

// ---- Hall of champions

/** Returns the champions of each month, the latest last. */
export const championsByMonth = (world: World) => championHall(world).seasons;

/** Returns the last worships, the latest first. */
export const latestWorships = (world: World): readonly Worship[] => championHall(world).bows;

/** Returns the current champion of each camp. */
export function currentChampions(world: World): Champion[] {
  const all = championHall(world).seasons.flatMap(({ champions }) => champions);
  const sportIds = rows('sportsTypeRef')
    .rows.filter(isSupreme)
    .map(({ id }) => id);
  return sportIds.flatMap(sportId => all.findLast(champion => champion.sportId === sportId) ?? []);
}

export const canWorship = (player: Player, sportId: number): boolean =>
  !today(player).bowedTo.includes(sportId);

/** Worships the champion of a supreme contest and returns the reward. Possible once a day for each champion. */
export function worship(player: Player, sportId: number): Goods[] {
  const champion =
    currentChampions(player.world).find(each => each.sportId === sportId) ?? refuse('至尊之位尚虚');
  if (!canWorship(player, sportId)) refuse('今日已敬仰');
  today(player).bowedTo.push(sportId);
  return recordWorship(player, champion, player.world.now);
}

function recordWorship({ world, id }: Player, champion: Champion, time: number): Goods[] {
  const { reward } = world.random.pick(rows('sportsWorshipRef').rows);
  const state = championHall(world);
  champion.bows++;
  state.bows = [{ from: id, to: champion.id, reward, time }, ...state.bows].slice(0, maxWorships);
  return reward;
}

/** Simulates the worships of bots since the last call. */
export function simulateWorships(world: World): void {
  const state = championHall(world);
  const [bots, champions] = [botsOf(world), currentChampions(world)];
  if (!bots.length || !champions.length) return;
  const { random } = world;
  state.time = Math.max(state.time, world.now - 2 * maxWorships * hour);
  for (; state.time + hour <= world.now; state.time += hour) {
    const [bot, champion] = [random.pick(bots), random.pick(champions)];
    if (bot.id !== champion.id) recordWorship(bot, champion, state.time + random.below(hour));
  }
}
