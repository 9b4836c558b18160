import type { CmdMonsterVO } from '#app/generated/messages';
import type { Player } from '#sandbox/core/player';
import { refreshHeroes } from '#sandbox/hero/handlers-growth';

/** Lets all heroes of a player grow: `trainHeroes(player, { level: 200, star: 12 })`. */
export function trainHeroes(
  player: Player,
  growth: Partial<Pick<CmdMonsterVO, 'level' | 'star' | 'caste'>>,
): void {
  for (const hero of player.records.CmdMonsterVO.all()) Object.assign(hero, growth);
  refreshHeroes(player);
}

/** Makes all heroes of a player that many times as strong as they are. */
export function strengthen({ records }: Player, times: number): void {
  for (const hero of records.CmdMonsterVO.all()) {
    for (const attribute of hero.configInfo!.configInfos) attribute.value *= times;
  }
}
