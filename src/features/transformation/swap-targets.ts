import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import type { RefRow } from '#app/ref/ref-rows';
import { campGroupKeys, swapCamps, targetStar } from './swap-rules';

/** Returns the price of swapping a hero with these stars: heroes and stones. `undefined` if he can't be swapped. */
export function swapRow({ star }: CmdMonsterVO): RefRow<'monsterDisplaceFallRef'> | undefined {
  return DI.Ref.RefMgrmonsterDisplaceFallRef.getRef('star', star);
}

/** Returns the heroes that `source` can be swapped for. */
export function swapTargets(source: CmdMonsterVO): CmdMonsterVO[] {
  const { ModelHero } = DI.ModelMgr;
  const groups = campGroupKeys.map(key => DI.Ref.setting('monsterConfigRef', key));
  const camps = swapCamps(ModelHero.getCampById(source.monsterRefId), groups);
  return ModelHero.getAllCmdHero(true).filter(
    ({ monsterRefId, star }) =>
      star === targetStar &&
      monsterRefId !== source.monsterRefId &&
      camps.includes(ModelHero.getCampById(monsterRefId)) &&
      ModelHero.getMaxStarById(monsterRefId) >= source.star,
  );
}
