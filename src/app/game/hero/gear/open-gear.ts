import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { mainTeamFirst } from '../hero-lists';
import { lockText, type Unlock } from './unlocks';

/**
 * Opens a screen about gear for the first hero who can have such gear. Without one the player reads what it takes.
 *
 * @returns whether it has opened
 */
export function openForFirstHero(unlock: Unlock, open: (heroId: Int64) => void): boolean {
  const heroes = mainTeamFirst(DI.ModelMgr.ModelHero.getAllCmdHero(true));
  const hero = heroes.find(each => !lockText(each, unlock));
  if (hero) open(hero.monsterUniqueId);
  else if (heroes.length) DI.showTip(lockText(heroes[0], unlock));
  return !!hero;
}
