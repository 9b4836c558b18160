import type { CmdMonsterVO } from '#app/generated/messages';

/** How strong several heroes are together. */
export function jointPower(heroes: readonly Pick<CmdMonsterVO, 'configInfo'>[]): number {
  return heroes.reduce((sum, { configInfo }) => sum + (configInfo?.monsterPower ?? 0), 0);
}
