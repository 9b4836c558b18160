/*
 * Keeps short entries for guest heroes in player state and builds full hero objects from them
 * whenever they are asked for.
 */
import { playerState } from '#sandbox/core/feature-state';
import type { Player } from '#sandbox/core/player';
import { rows } from '#sandbox/core/tables';
import { withDefaults } from '#sandbox/core/wire';
import { type Hero, updateHero } from './heroes';

/** Heroes who have joined the player for the current expedition. They are available only there. */
const guests = playerState('expedition guests', () => ({
  heroes: [] as Pick<Hero, 'monsterUniqueId' | 'monsterRefId' | 'star' | 'level'>[],
}));

export function addGuest(
  player: Player,
  { refId, star, level }: { refId: number; star: number; level: number },
): void {
  const monsterUniqueId = player.world.newId();
  guests(player).heroes.push({ monsterUniqueId, monsterRefId: refId, star, level });
}

/**
 * Returns new objects on each call, so changes made to them don't reach the stored guests.
 */
export function guestsOf(player: Player): Hero[] {
  return guests(player).heroes.map(guest => {
    const ranks = rows('monsterRankRef').where('monsterRefId', guest.monsterRefId)?.rows ?? [];
    // Takes the first rank whose maximum covers the level: with maximums of 20 and 40, level 21
    // gets the second. This needs rows in rising order; without a match, the rank is 0.
    const caste = ranks.find(({ maxLevel }) => maxLevel >= guest.level)?.rankRefId ?? 0;
    const hero = withDefaults('CmdMonsterVO', { ...guest, caste, playerId: player.id });
    updateHero(hero);
    return hero;
  });
}

export function removeGuests(player: Player): void {
  guests(player).heroes = [];
}
