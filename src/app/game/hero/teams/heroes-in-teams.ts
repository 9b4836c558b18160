import type { CmdFormationVO } from '#app/generated/messages';
import type { Int64 } from '#framework/proto/int64';

/** The ids of all heroes of a player who stand in one of the teams or relieve it: for asking about many of them. */
export function heroesInTeams(teams: readonly CmdFormationVO[], playerId: Int64 | undefined): Set<Int64> {
  const places = teams.flatMap(({ monsters, relief }) => [...monsters, relief?.monster]);
  return new Set(
    places.flatMap(place => (place?.playerId === playerId ? (place?.monsterUniqueId ?? []) : [])),
  );
}
