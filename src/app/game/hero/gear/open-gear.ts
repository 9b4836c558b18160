import { DI } from '#app/controller/di';
import type { Int64 } from '#framework/proto/int64';
import { mainTeamFirst } from '../hero-lists';
import { lockText, type Unlock } from './unlocks';

/**
 * Opens a gear screen for the first hero who has unlocked this gear. If there is none, shows how to unlock it.
 *
 * @returns whether the screen was opened
 */
export function openForFirstHero(unlock: Unlock, open: (heroId: Int64) => void): boolean {
  const heroes = mainTeamFirst(DI.ModelMgr.ModelHero.getAllCmdHero(true));
  const hero = heroes.find(each => !lockText(each, unlock));
  if (hero) open(hero.monsterUniqueId);
  else if (heroes.length) DI.showTip(lockText(heroes[0], unlock));
  return !!hero;
}
