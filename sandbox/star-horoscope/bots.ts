import { Camp } from '#app/enum/camp';
import { eCARD_FUNCTION_TYPE } from '#app/enum/function-id';
import { eligiblePlayers } from '#sandbox/contests/rivals';
import { sharedState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import type { World } from '#sandbox/core/world';
import { bondOwnerOf } from '#sandbox/hero/heroes';
import { playersIn } from '#sandbox/parties/parties';
import { isBot } from '#sandbox/people/presence';
import { fightGuardian, obstacleOf } from './battle';
import { heroesIn, maxPerKingdom, reliefSlot } from './line-up';
import { changeLineUp, createTeam, highestLevel, type StarTeam, starTeams } from './teams';

/** Number of bot teams per day with a free place. */
const openTeams = 8;
/** Levels at which bots choose the first guardian, and the last one. */
const [beginners, masters] = [54, 95];
/** Milliseconds between the last change of the line-up and the start of the battle. */
const startDelay = 4000;

const lastFormed = sharedState('people under the stars', () => ({ day: 0 }));

const isOfBots = (world: World, team: StarTeam): boolean => playersIn(world, team).every(isBot);

/** Forms new bot teams every day, so that players find teams with a free place. */
export function formBotTeams(world: World): void {
  const state = lastFormed(world);
  const today = world.today;
  if (state.day === today) return;
  state.day = today;
  starTeams.disband(world, team => isOfBots(world, team));
  const free = eligiblePlayers(world, eCARD_FUNCTION_TYPE.xingchentiaozhan).filter(
    player => isBot(player) && !starTeams.findOf(player),
  );
  for (let count = 0; count < openTeams && free.length > 1; count++) {
    const [captain] = free.splice(world.random.below(free.length), 1);
    const [friend] = free.splice(world.random.below(free.length), 1);
    const team = createTeam(captain, {
      level: levelFor(captain),
      powerLimit: -1,
      isScreened: count % 3 === 2,
    });
    starTeams.addMember(team, friend);
    addBotHeroes(world, team);
  }
}

function levelFor({ role }: Player): number {
  const skill = (role.level - beginners) / (masters - beginners);
  return Math.min(Math.max(1 + Math.floor(skill * highestLevel()), 1), highestLevel());
}

/** Adds the best heroes of bots to the line-up and marks the bots as ready. */
export function addBotHeroes(world: World, team: StarTeam): void {
  for (const bot of playersIn(world, team)) {
    if (!isBot(bot) || team.ready.includes(bot.id)) continue;
    place(bot, team);
    team.ready.push(bot.id);
  }
}

function place(bot: Player, team: StarTeam): void {
  const placed = heroesIn(bot.world, team);
  const kinds = new Set(placed.map(({ hero }) => hero.monsterRefId));
  const free = Array.from({ length: reliefSlot }, (_, at) => at + 1).filter(
    location => !placed.some(({ place }) => place.location === location),
  );
  const power = (hero: { configInfo: { monsterPower: number } | null }) => hero.configInfo?.monsterPower ?? 0;
  const best = bot.records.CmdMonsterVO.all()
    .filter(hero => !kinds.has(hero.monsterRefId) && hero.camp !== Camp.hun)
    .filter(hero => !bondOwnerOf(bot, hero.monsterUniqueId))
    .sort((one, other) => power(other) - power(one))
    .slice(0, Math.min(maxPerKingdom, free.length));
  const places = best.map((hero, at) => ({
    owner: bot.id,
    hero: hero.monsterUniqueId,
    location: free[at],
    battle: free[at] === reliefSlot,
    camp: 0,
  }));
  changeLineUp(team, [...team.places, ...places], bot.world.now);
}

/** Starts the battle of a team with a bot as captain when all members are ready. */
export function beginAsBots(player: Player): void {
  const { world } = player;
  const team = starTeams.findOf(player);
  const captain = team && world.findPlayer(team.captain);
  if (!team || !captain || !isBot(captain) || world.now < team.saveTime + startDelay) return;
  if (!obstacleOf(world, team)) fightGuardian(world, team);
}
