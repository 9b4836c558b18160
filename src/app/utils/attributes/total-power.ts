import type { CmdMonsterVO } from '#app/generated/messages';

/** Returns the total power of several heroes. */
export function totalPower(heroes: readonly Pick<CmdMonsterVO, 'configInfo'>[]): number {
  return heroes.reduce((sum, { configInfo }) => sum + (configInfo?.monsterPower ?? 0), 0);
}
