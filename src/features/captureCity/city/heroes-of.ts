/*
 * Flattens the `info` of a defender's monsters, skipping missing ones.
 */
import type { CmdCityCSPlayerItem, CmdMonsterFormation } from '#app/generated/messages';

export function heroesOf({ monster }: CmdCityCSPlayerItem): CmdMonsterFormation[] {
  return monster.flatMap(({ info }) => info ?? []);
}
