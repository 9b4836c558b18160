import type { CmdFormationVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/**
 * Returns the ids of all heroes of a player in these teams, including reliefs. Faster than `isInTeam` for many heroes.
 */
export function heroesInTeams(teams: readonly CmdFormationVO[], playerId: Int64 | undefined): Set<Int64> {
  const places = teams.flatMap(({ monsters, relief }) => [...monsters, relief?.monster]);
  return new Set(
    places.flatMap(place => (place?.playerId === playerId ? (place?.monsterUniqueId ?? []) : [])),
  );
}
