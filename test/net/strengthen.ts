import type { CmdMonsterVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';

/** Sets levels, stars or castes of all heroes of a player: `trainHeroes(player, { level: 200, star: 12 })`. */
export function trainHeroes(
  player: Player,
  growth: Partial<Pick<CmdMonsterVO, 'level' | 'star' | 'caste'>>,
): void {
  for (const hero of player.records.CmdMonsterVO.all()) Object.assign(hero, growth);
  refreshHeroes(player);
}

/** Multiplies the attributes of all heroes of a player. */
export function strengthen({ records }: Player, times: number): void {
  for (const hero of records.CmdMonsterVO.all()) {
    for (const attribute of hero.configInfo!.configInfos) attribute.value *= times;
  }
}
