import type { Player } from '#sandbox/core/player';

/** Makes all heroes of a player that many times as strong as they are. */
export function strengthen({ records }: Player, times: number): void {
  for (const hero of records.CmdMonsterVO.all()) {
    for (const attribute of hero.configInfo!.configInfos) attribute.value *= times;
  }
}
