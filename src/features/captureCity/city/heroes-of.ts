import type { CmdCityCSPlayerItem, CmdMonsterFormation } from '#app/generated/messages';

/** The heroes of somebody's army. */
export function heroesOf({ monster }: CmdCityCSPlayerItem): CmdMonsterFormation[] {
  return monster.flatMap(({ info }) => info ?? []);
}
