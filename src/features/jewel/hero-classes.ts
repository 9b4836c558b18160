import { DI } from '#app/controller/di';
import type { CmdMonsterVO } from '#app/generated/messages';
import { everyClass } from './bead-effects';

/** Hero classes as tabs above lists of beads and attributes. */
export const heroClasses = [
  { title: '全系', type: everyClass },
  { title: '镇卫', type: 1 },
  { title: '猛将', type: 2 },
  { title: '谋士', type: 4 },
  { title: '术士', type: 5 },
] as const;

export const classTitles = heroClasses.map(({ title }) => title);

/** Returns the hero's class, which is the `type` of `monsterRef`. */
export function classOf(hero: Pick<CmdMonsterVO, 'monsterRefId'> | undefined): number | undefined {
  return hero && DI.Ref.RefMgrmonsterRef.getRef('refId', hero.monsterRefId)?.type;
}

export function titleOfClass(hero: Pick<CmdMonsterVO, 'monsterRefId'> | undefined): string {
  const type = classOf(hero);
  return heroClasses.find(each => each.type === type)?.title ?? '';
}
