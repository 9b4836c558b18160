import { enumBattleType } from '#app/enum/battle-type';
import { FormationType } from '#app/enum/formation';
import type { CmdBattleReportVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';
import { defendingArmy } from '../battle/armies';
import { challenge, extension, isWon } from '../battle/challenge';
import { playerState } from '../feature-state';
import { isPerson } from '../people/presence';
import type { Player } from '../player';
import { archive, type Fight, ladder, ladderSetting, ladderTeam } from './ladder';

const fightsKept = 30;
const bestPlaces = 10;

/** A player's own ladder. */
export const climb = playerState('ladder', () => ({ targets: [] as Int64[], history: [] as Fight[] }));

/** Gives somebody a place, at the foot of the ladder, if he has none. */
export function enrol({ world, id }: Player): void {
  const { places } = ladder.at(world).season;
  if (!places.includes(id)) places.push(id);
}

/** Lets somebody fight for the place of another one. If he wins and stands below him, they change places. */
export function attack(attacker: Player, defender: Player, time = attacker.world.now): CmdBattleReportVO {
  const { world, records } = attacker;
  const { places } = ladder.at(world).season;
  enrol(attacker);
  const hasTeam = !!records.CmdFormationVO.find(ladderTeam)?.monsters.length;
  return challenge(attacker, {
    team: hasTeam ? ladderTeam : FormationType.main,
    enemies: defendingArmy(defender, ladderTeam),
    fightType: enumBattleType.ladder,
    event: archive,
    reward: ladderSetting('winReward'),
    extend(report) {
      const hasWon = isWon(attacker, report);
      const climbed = hasWon ? changePlaces(places, attacker.id, defender.id) : 0;
      note(attacker, defender, { isWon: hasWon, climbed, battleId: report.battleId, time });
      // A place that is higher up has a smaller number.
      const change = { leftPlayerChangePoint: -climbed, rightPlayerChangePoint: climbed };
      return extension('CmdBattleExtendLadder', change);
    },
  });
}

/** Gives how many places the winner has come up: none when he stood higher before. */
export function changePlaces(places: Int64[], winner: Int64, loser: Int64): number {
  const [from, to] = [places.indexOf(winner), places.indexOf(loser)];
  if (from < to) return 0;
  places[to] = winner;
  places[from] = loser;
  return from - to;
}

function note(attacker: Player, defender: Player, what: Omit<Fight, 'attacker' | 'defender'>): void {
  const { season } = ladder.at(attacker.world);
  const fight = { attacker: attacker.id, defender: defender.id, ...what };
  for (const player of [attacker, defender]) {
    if (!isPerson(player)) climb(player).history = [fight, ...climb(player).history].slice(0, fightsKept);
  }
  const isAmongBest = season.places.slice(0, bestPlaces).includes(defender.id);
  if (isAmongBest) season.best = [fight, ...season.best].slice(0, fightsKept);
}

// ---- Whom a player can challenge

const targetsShown = 5;
/** They stand up to so many places above him. */
const reach = 15;

/** Finds others for him: most of them above, at the top also those right below. */
export function findTargets(player: Player): void {
  const { world, id } = player;
  const { places } = ladder.at(world).season;
  const others = places.filter(other => other !== id);
  const own = places.includes(id) ? places.indexOf(id) : others.length;
  const first = Math.max(own - reach, 0);
  const near = others.slice(first, Math.max(own, first + targetsShown));
  while (near.length > targetsShown) near.splice(world.random.below(near.length), 1);
  climb(player).targets = near;
}
